namespace Vistrel;

/// Finds the first view of the kind that stands in an open scene, hidden or not. It never destroys it.
public sealed class FindInSceneViewLoader : ViewLoader
{
    protected override Node? Obtain<T>() => Scene.First<T>(hidden: true) as Node;
}
