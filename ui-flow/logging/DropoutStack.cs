/*
 * Keeps the newest items in a ring: `_top` is the place of the newest, and the `Count` places
 * ending there, wrapping round, are in use.
 */
using System.Collections;

namespace Vistrel;

/// A stack with a fixed number of places: a new element pushes the oldest one out. Counted and listed from the newest.
public sealed class DropoutStack<T>(int capacity) : IEnumerable<T>
{
    readonly T[] _items = new T[Math.Max(1, capacity)];
    int _top;

    public int Count { get; private set; }

    public void Push(T item)
    {
        Count = Math.Min(Count + 1, _items.Length);
        _top = (_top + 1) % _items.Length;
        _items[_top] = item;
    }

    public T Pop()
    {
        var item = Peek();
        Count--;
        _top = (_top + _items.Length - 1) % _items.Length;
        return item;
    }

    public T Peek() => Count > 0 ? GetItem(0) : throw new InvalidOperationException("Stack is empty");

    /// <summary>
    /// With 3 places, pushing A, B, C, D leaves `_top` at 1 and the array as C, D, B; index 2 gives
    /// (1 + 3 - 2) % 3 = 2, which is B, the oldest.
    /// </summary>
    public T GetItem(int index) =>
        index >= 0 && index < Count
            ? _items[(_top + _items.Length - index) % _items.Length]
            : throw new InvalidOperationException("Index out of bounds");

    public void Clear() => Count = 0;

    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < Count; i++)
            yield return GetItem(i);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
