/*
 * Lays out the stamps of a city in a scrolling sheet under its name, with two arrows at the
 * bottom. Init must hand over the economy before LoadCity, which passes it on to the stamps. The
 * pools belong to Stamps and are only passed through, so they hold what the last LoadCity filled
 * in.
 */
namespace Wendlow;

/// One city with its stamps, and arrows to its neighbours on the journey.
public sealed class CityTabView : View
{
    readonly Ribbon _cityName = StampPaper.Head();
    Economy _economy = null!;

    public CityTabView(PassportLooks looks)
    {
        // Has to be set before the sheet below takes it as content. The arrows have initializers,
        // which run before this constructor's body.
        Stamps = new(looks, sideInOneLine: 280) { Interactive = false };
        var paper = new StampPaper { Children = [new ScrollView { Grow = 1, Content = Stamps }] };
        var arrows = new Row(Gaps.L) { Anchor = Anchor.Bottom, Offset = new(0, Gaps.L), Children = [LeftArrow, RightArrow] };
        Children = [new Spread { Children = [paper, _cityName, arrows] }];
    }

    public CityStamps Stamps { get; }
    public ItemViewPool<PassportLandmarkItemView> LandmarksItemViewPool => Stamps.LandmarksItemViewPool;
    public ItemViewPool<PassportCityKnowLedgeItemView> KnowledgeLevelsItemViewPool => Stamps.KnowledgeLevelsItemViewPool;
    public ItemViewPool<PassportCityJobItemView> JobsItemViewPool => Stamps.JobsItemViewPool;

    public Button LeftArrow { get; } = new MarkButton(Mark.Back) { Shortcuts = [Key.Left] };
    public Button RightArrow { get; } = new MarkButton(Mark.On) { Shortcuts = [Key.Right] };

    public void Init(Economy economy) => _economy = economy;

    public void LoadCity(CityConfig cityConfig)
    {
        _cityName.Text = cityConfig.CityName;
        Stamps.Fill(cityConfig, _economy, WendlowManager.StoredImageCache);
    }

    /// <summary>
    /// Compares type names and not instances, since the item may have been newly created or come
    /// from the economy. Gives null when no stamp shows that landmark, and the reward is then
    /// animated without a starting node.
    /// </summary>
    public BaseEconomyItemView? GetSightsItemView(IEconomyItem sightItem) =>
        LandmarksItemViewPool.GetItemViews().FirstOrDefault(view => view.TypeName == sightItem.TypeName);
}
