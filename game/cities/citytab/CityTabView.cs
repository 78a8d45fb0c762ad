namespace Wendlow;

/// One city with its stamps, and arrows to its neighbours on the journey.
public sealed class CityTabView : View
{
    readonly Ribbon _cityName = new() { Anchor = Anchor.Top, Offset = new(0, -Sizes.Balances) };
    Economy _economy = null!;

    public CityTabView(PassportLooks looks)
    {
        Stamps = new(looks) { Interactive = false };
        var paper = new Card
        {
            Radius = Radii.Popup,
            Margins = new(Gaps.M, Sizes.Balances + 56, Gaps.M, Sizes.TabBar),
            Padding = new(Gaps.L, 90, Gaps.L, Gaps.L),
            Children = [new ScrollView { Grow = 1, Content = Stamps }],
        };
        Children = [paper, _cityName, new Row(Gaps.L) { Anchor = Anchor.Bottom, Offset = new(0, Gaps.L), Children = [LeftArrow, RightArrow] }];
    }

    public CityStamps Stamps { get; }
    public Button LeftArrow { get; } = new MarkButton(Mark.Back) { Shortcuts = [Key.Left] };
    public Button RightArrow { get; } = new MarkButton(Mark.On) { Shortcuts = [Key.Right] };

    public void Init(Economy economy) => _economy = economy;

    public void LoadCity(CityConfig cityConfig)
    {
        _cityName.Text = cityConfig.CityName;
        Stamps.Fill(cityConfig, _economy, WendlowManager.StoredImageCache);
    }

    public BaseEconomyItemView? GetSightsItemView(IEconomyItem sightItem) =>
        Stamps.LandmarksItemViewPool.GetItemViews().FirstOrDefault(view => view.TypeName == sightItem.TypeName);
}
