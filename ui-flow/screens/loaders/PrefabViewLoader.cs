namespace Vistrel;

/// Makes the view below the node with the tag, or at the top of the current scene.
public sealed class PrefabViewLoader(Func<Node> make, string parentTag = ViewLoader.ScreensTag, bool destroyAfterUse = false)
    : TemplateViewLoader(destroyAfterUse)
{
    protected override Node Obtain<T>() => Place(make(), parentTag);
}
