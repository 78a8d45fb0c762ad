namespace Vistrel;

/// Finds the view with a tag in the open scenes, and looks again when the one it knows is hidden.
public sealed class FindInSceneWithTagViewLoader(string tag) : ViewLoader
{
    protected override bool IsValid() => View is { Alive: true, Shown: true } && View.Tag == tag;

    protected override Node? Obtain<T>()
    {
        var found = Scene.Tagged<T>(tag, hidden: true) as Node;
        if (found == null)
            Log.Error("Reference probably doesn't have a component which is needed for FindInActiveObjectByTag to work.");
        return found;
    }
}
