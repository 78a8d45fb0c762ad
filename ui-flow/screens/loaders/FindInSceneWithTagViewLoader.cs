namespace Vistrel;

/// Finds the view with a tag in the open scenes, and looks again when the one it knows is hidden.
public sealed class FindInSceneWithTagViewLoader(string tag) : ViewLoader
{
    public Node? FindInActiveObjectByTag<T>(string wanted) where T : class => Scene.Tagged<T>(wanted, hidden: true) as Node;

    public Node? FindInActiveObjectByTag(Type type, string wanted) => Scene.Find(node => type.IsInstanceOfType(node) && node.Tag == wanted);

    protected override bool IsValid() => View is { Alive: true, Shown: true } && View.Tag == tag;

    protected override Node? Obtain<T>()
    {
        var found = FindInActiveObjectByTag<T>(tag);
        if (found == null)
            Log.Error("Reference probably doesn't have a component which is needed for FindInActiveObjectByTag to work.");
        return found;
    }
}
