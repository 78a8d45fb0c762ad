namespace Wendlow;

/// Lists for a moment's use, so that a frame need not make any.
public static class ListPool<T>
{
    const int UsualCapacity = 8;

    static readonly PerRun<Stack<List<T>>> Pool = new(() => new());

    public static List<T> Get() => Pool.Value.TryPop(out var list) ? list : new(UsualCapacity);

    public static void Release(List<T> list)
    {
        list.Clear();
        Pool.Value.Push(list);
    }
}
