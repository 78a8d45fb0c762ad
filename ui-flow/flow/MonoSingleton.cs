namespace Vistrel;

/// A node of which there is one at a time. It is made when it is first asked for, unless a scene has brought one, and ends with its scene.
public abstract class MonoSingleton<T> : Node where T : MonoSingleton<T>, new()
{
    private protected static readonly PerRun<T?> One = new(() => null);

    public static bool IsCreated => One.Value.IsAlive();

    public static T Instance => One.Value is { Alive: true } known ? known : One.Value = Scene.First<T>(hidden: false) ?? Create();

    /// Where one that no scene has brought is put.
    private protected virtual Node Home => Scene.Current;

    protected override void Destroyed()
    {
        if (One.Value == this)
            One.Value = null;
    }

    static T Create()
    {
        var made = new T { Name = typeof(T).Name };
        return made.Home.Add(made);
    }
}
