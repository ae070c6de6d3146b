/** iPhones before iOS 15.4 and older web views lack it. */
if (!Array.prototype.at) {
  Object.defineProperty(Array.prototype, 'at', {
    value: function at(this: unknown[], place: number) {
      return this[place < 0 ? this.length + place : place]
    },
  })
}
