namespace Wendlow;

/// Finds the table, or sets it up. It stays when a city is unloaded, so that the window is never without a scene.
sealed class SurroundingsLoader : ViewLoader
{
    public static SurroundingsView Table => Scene.First<SurroundingsView>() ?? Scene.Current.Add(new SurroundingsView());

    protected override Node? Obtain<T>() => Table;
}
