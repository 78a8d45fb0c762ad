namespace Vistrel;

/// A node of which there is one in each run. It outlives all scenes; a second one removes itself.
public abstract class MonoPersistentSingleton<T> : MonoSingleton<T> where T : MonoPersistentSingleton<T>, new()
{
    private protected override Node Home => Scene.Kept;

    protected override void Awake()
    {
        if (IsCreated && One.Value != this)
        {
            DestroyNow();
            return;
        }
        One.Value = (T)this;
        if (Parent != Home)
            MoveTo(Home, keepPlace: true);
    }
}
