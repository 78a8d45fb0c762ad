namespace Vistrel;

/// A node of which there is one in each run. It is made when it is first asked for, unless a scene has brought one, and outlives all scenes.
public abstract class MonoPersistentSingleton<T> : Node where T : MonoPersistentSingleton<T>, new()
{
    static readonly PerRun<T?> One = new(() => null);

    public static bool IsCreated => One.Value.IsAlive();

    public static T Instance => One.Value is { Alive: true } known ? known : Scene.Kept.Add(new T());

    protected override void Awake()
    {
        if (IsCreated)
        {
            DestroyNow();
            return;
        }
        One.Value = (T)this;
        if (Parent != Scene.Kept)
            MoveTo(Scene.Kept, keepPlace: true);
    }
}
