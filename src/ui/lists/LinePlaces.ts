/** Free room of a list, along the direction in which it scrolls. */
export interface Spacing {
  before: number;
  between: number;
  after: number;
}

/** Where the lines of a long list lie: depths, counted from the edge at which the list begins. */
export class LinePlaces {
  /** Of each line, and of one more that would follow them. */
  private starts = new Float64Array(1);
  private spacing: Spacing = { before: 0, between: 0, after: 0 };

  reset(count: number, extentOf: (line: number) => number, spacing: Spacing) {
    this.spacing = spacing;
    this.starts = new Float64Array(count + 1);
    this.starts[0] = spacing.before;
    for (let line = 0; line < count; line++) {
      this.starts[line + 1] = this.starts[line] + extentOf(line) + spacing.between;
    }
  }

  get count() {
    return this.starts.length - 1;
  }

  /** Of the whole list, with the room before and after. */
  get length() {
    return this.starts[this.count] - this.spacing.between + this.spacing.after;
  }

  start(line: number) {
    return this.starts[line];
  }

  end(line: number) {
    return this.starts[line + 1] - this.spacing.between;
  }

  middle(line: number) {
    return (this.start(line) + this.end(line)) / 2;
  }

  extent(line: number) {
    return this.end(line) - this.start(line);
  }

  /** Gives one line another extent and moves those after it. */
  resize(line: number, extent: number) {
    const more = extent - this.extent(line);
    for (let next = line + 1; next < this.starts.length; next++) this.starts[next] += more;
  }

  /** The lines that reach into a stretch: the first one, and the one after the last. */
  between(from: number, to: number): [first: number, end: number] {
    const end = this.countBefore(to);
    let first = Math.max(0, this.countBefore(from) - 1);
    while (first < end && this.end(first) <= from) first++;
    return [first, Math.max(first, end)];
  }

  /** How many lines start before a depth. */
  private countBefore(depth: number) {
    let low = 0;
    let high = this.count;
    while (low < high) {
      const middle = (low + high) >> 1;
      if (this.starts[middle] < depth) low = middle + 1;
      else high = middle;
    }
    return low;
  }
}
