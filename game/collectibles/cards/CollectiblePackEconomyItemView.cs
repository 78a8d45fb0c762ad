namespace Wendlow;

/// A city in the album: its set of cards and its souvenirs. It is locked until the player has been there.
public sealed class CollectiblePackEconomyItemView : PackCellView
{
    const int SouvenirsOfACity = 5;

    readonly ImageFillSetProgress _souvenirProgressBar;
    readonly Label _souvenirProgressbarText = new();
    readonly Label _opens = new() { Style = Fonts.Small.In(SKColors.White, Hues.Ink), Wrap = true, Align = Align.Center };

    public CollectiblePackEconomyItemView(ItemVisualsHandle? rewards) : base(rewards)
    {
        var bar = new Bar { Height = 32, Grow = 1, Tone = Hues.Mythic };
        _souvenirProgressBar = new(share => bar.Value = share);
        Lines.Add(ProgressLine(Icons.Souvenir, bar, _souvenirProgressbarText));
        Window.Add(LoadingBackgroundImage);
        var padlock = new Image(Picture.Shipped("locked")) { DieCut = true, Solid = false, Size = new(90) };
        var shut = Window.Add(new Column(Gaps.XS)
        {
            Anchor = Anchor.FillAcross,
            Padding = new(Gaps.XS, 0),
            Align = Align.Center,
            Children = [padlock, _opens],
        });
        UnlockedStateChanger = new(
            new SetEnabledStateSwitcher(shut, true, false),
            new SetEnabledStateSwitcher(LoadingBackgroundImage, true, false),
            new SetColorStateSwitcher(() => Card.Tone, tone => Card.Tone = tone, Hues.Sand, Hues.Paper));
    }

    public BoolStateChanger UnlockedStateChanger { get; }

    /// Where she must have been before the page opens.
    public string CityName { set => _opens.Text = Terms.Format("Album/Locked", value); }

    /// The picture once more, in shadow. It lies over the bright one while the city is locked.
    public LoadingBackgroundImage LoadingBackgroundImage { get; } = new() { Fit = Fit.Cover, Solid = false, Tint = Hues.Quiet.Fade(0.8f) };

    public LoadableImage? LoadableImage { get; init; }

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        base.Init(economy, itemFactory);
        if (itemFactory is not BackendCollectiblePackItemConfig pack)
            return;
        var unlocked = WendlowUserDataManager.VisitedCities.Any(city => city.CityCollectibles.ContentId == pack.ContentId);
        UnlockedStateChanger.SetState(unlocked, force: true);
        Button!.Enabled = unlocked;
    }

    public void SetSouvenirSlider(IEnumerable<SouvenirItemConfig> souvenirConfigs, Economy economy)
    {
        var found = souvenirConfigs.Sum(economy.AmountOf);
        _souvenirProgressBar.SetProgress(found / (float)SouvenirsOfACity);
        _souvenirProgressbarText.Text = $"{found}/{SouvenirsOfACity}";
    }

    protected override void Show(BackendCollectiblePackItemConfig pack, CollectibleItemVisualConfig look)
    {
        base.Show(pack, look);
        LoadingBackgroundImage.Show(look);
        LoadableImage?.SetImagePath(look.ImageURL);
    }
}
