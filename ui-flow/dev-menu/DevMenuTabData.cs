namespace Vistrel;

public sealed class DevMenuTabData(string name, Picture? icon, List<DevMenuItem>? content, IReadOnlyDictionary<string, Func<Node>>? customPrefabs = null)
{
    public string Name => name;
    public Picture? Icon => icon;
    public List<DevMenuItem> Content { get; set; } = content ?? [];

    public IReadOnlyDictionary<string, Func<Node>> CustomPrefabs { get; } = customPrefabs ?? new Dictionary<string, Func<Node>>();

    /// Where the tab's list stands when it opens: 0 at its end, 1 at its top.
    public float DefaultNormalizedScrollPosition { get; set; } = 1;

    /// Set while the menu is open.
    public Action? OnRefresh { get; set; }

    /// Called each time the tab is chosen, before its content is shown.
    public Action? OnOpening { get; set; }

    public void Refresh() => OnRefresh?.Invoke();
}
