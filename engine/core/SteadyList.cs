using System.Collections;

namespace Velundra.Engine;

/// <summary>
/// A list that may change while somebody goes through it with foreach: he sees it as it was when he began. So
/// <c>foreach (var child in Object.Children) child.Destroy();</c> just works, and no look at it leaves garbage behind.
/// </summary>
public sealed class SteadyList<T> : IReadOnlyList<T>
    where T : class
{
    private T[] items = [];

    // Somebody may still be going through this very array: only behind its end may anything be written.
    private bool isSeen;

    public int Count { get; private set; }

    public T this[int index] => index < Count ? items[index] : throw new ArgumentOutOfRangeException(nameof(index));

    public int IndexOf(T item) => Array.IndexOf(items, item, 0, Count);

    public Enumerator GetEnumerator()
    {
        isSeen = true;
        return new Enumerator(items, Count);
    }

    IEnumerator<T> IEnumerable<T>.GetEnumerator()
    {
        foreach (var item in this)
        {
            yield return item;
        }
    }

    IEnumerator IEnumerable.GetEnumerator() => ((IEnumerable<T>)this).GetEnumerator();

    internal void Add(T item)
    {
        if (Count == items.Length)
        {
            Renew(Math.Max(4, Count * 2));
        }
        items[Count++] = item;
    }

    internal void Insert(int index, T item)
    {
        Add(item);
        if (index < Count - 1)
        {
            Own();
            Array.Copy(items, index, items, index + 1, Count - 1 - index);
            items[index] = item;
        }
    }

    internal void Remove(T item)
    {
        if (IndexOf(item) is >= 0 and var index)
        {
            Own();
            Count--;
            Array.Copy(items, index + 1, items, index, Count - index);
            items[Count] = null!;
        }
    }

    private void Own()
    {
        if (isSeen)
        {
            Renew(items.Length);
        }
    }

    private void Renew(int room)
    {
        var others = new T[room];
        Array.Copy(items, others, Count);
        (items, isSeen) = (others, false);
    }

    public struct Enumerator(T[] items, int count)
    {
        private int next;

        public readonly T Current => items[next - 1];

        public bool MoveNext() => next++ < count;
    }
}
