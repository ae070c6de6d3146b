import type { Form } from '@/component/form/useForm'
import { Failure } from '@/core/failure'

/** Gives what a form saves. Fails if another phone has changed the stored quote: the form shows it then, and the person looks before he saves. */
export async function currentQuote<F extends object>(form: Form<F>) {
  if (await form.renew()) throw new Failure('报价已变动，请核对后再保存')
  return form.fields
}
