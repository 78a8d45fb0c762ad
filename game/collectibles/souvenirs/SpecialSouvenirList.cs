/*
 * Builds one item per backend record and hands the same list to callers as souvenirs, item
 * factories and visual providers.
 */
namespace Wendlow;

/// The souvenirs that belong to no city: those of events, far places, milestones and seasons.
public sealed class SpecialSouvenirList : BaseItemConfigList
{
    const int NoCity = 9999;

    List<SouvenirItemConfig> _souvenirItems = [];

    public IReadOnlyList<ItemVisualConfig> SouvenirsVisualTemplates { get; set; } = [];

    /// <summary>
    /// Set `SouvenirsVisualTemplates` first: each item receives the templates present now, and
    /// assigning others later does not reach it. Null records give an empty list.
    /// </summary>
    public void Init(IEnumerable<SouvenirBackendData>? souvenirBackends, BackgroundImageCache? imageCache) => _souvenirItems =
        [.. (souvenirBackends ?? []).Select(record => new SouvenirItemConfig(record, 0, NoCity, NoCity, "", "", imageCache, SouvenirsVisualTemplates))];

    public List<SouvenirItemConfig> GetSouvenirItems() => _souvenirItems;

    public override IEnumerable<IItemFactory> GetItems() => _souvenirItems;

    public override IEnumerable<IItemVisualConfigProvider> GetVisualConfigs() => _souvenirItems;
}
