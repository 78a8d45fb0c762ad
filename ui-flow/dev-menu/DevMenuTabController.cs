namespace Vistrel;

/// Base of the tabs of the developer menu. The menu asks for the content once, early in the start-up:
/// a tab that learns its rows later fills the list that it gave then. It opens at its top, which is position 1.
public abstract class DevMenuTabController : BaseViewController
{
    public string Name { get; set; } = "";
    public Picture? Icon { get; set; }
    public float DefaultNormalizedScrollPosition { get; set; } = 1;

    /// Null until the menu has asked for it.
    protected DevMenuTabData? TabData { get; private set; }

    public abstract List<DevMenuItem> CreateContent();

    /// Templates for the tab's own kinds of items, by their type names.
    public virtual Dictionary<string, Func<Node>> GetPrefabs() => [];

    public DevMenuTabData GetTabData()
    {
        TabData = new(Name, Icon, CreateContent(), GetPrefabs()) { DefaultNormalizedScrollPosition = DefaultNormalizedScrollPosition };
        TabData.OnOpening = Opening;
        return TabData;
    }

    /// For rows that cost too much to be made for everybody.
    protected virtual void Opening() { }
}
