/*
 * Builds the node tree of one banner and the switches that show or hide its parts, while the rest
 * of the class fills them with data. The constructor sets a header with the totals at the top of a
 * rounded card and, in the foot, the progress bar and the countdown to the next season in the same
 * place. The nodes are made once and kept in fields or properties, so a banner can take another
 * item without being rebuilt. One switch follows the upcoming state, another the premium chip.
 */
namespace Wendlow;

partial class PassBannerItemView
{
    public const float BannerHeight = 360;

    const float FootHeight = 100;
    /// <summary>
    /// As many total views are made up front, and ShowTotals hides those it does not need.
    /// </summary>
    const int MostTotals = 3;

    readonly ItemVisualsHandle _itemVisualsHandle;
    readonly ClickListeners _listeners;
    readonly BoolStateChanger _upcomingStateChanger;
    readonly WdloEconomyItemQuantityView[] _highlightedCurrencyItemViews;
    readonly RoundedImage _mainColorImage = Plate(), _secondaryColorImage = Plate();
    readonly LoadingBackgroundImage _passImage = new() { Fit = Fit.Cover, Anchor = Anchor.Fill, Solid = false };
    /// <summary>
    /// The first stands in the header and the second beside the bar. Setup gives both the same
    /// picture.
    /// </summary>
    readonly Image[] _tokenImages = [new() { Size = new(116), DieCut = true, Solid = false }, new() { Size = new(60), Solid = false }];
    readonly Label _nameText = new() { Style = Fonts.Heading.In(SKColors.White, Hues.Ink) };
    readonly Label _seasonText = new() { Style = Fonts.Small.In(SKColors.White, Hues.Ink) };
    readonly TimerText _passTimer = new();
    readonly TimerText _nextOccurrenceTimer = new() { I2Term = "Passes/StartsIn", Style = Fonts.Label.In(SKColors.White), Align = Align.Center };
    readonly Bar _slider = new() { Height = 52, Grow = 1, Dark = true };
    readonly Label _sliderNextTierText = new() { Style = Fonts.Number.In(SKColors.White) };
    readonly NotificationItem _notificationItem = new() { Anchor = Anchor.TopRight };

    /// `rewards` has the looks of the totals.
    public PassBannerItemView(ItemVisualsHandle itemVisualsHandle, ItemVisualsHandle rewards)
    {
        _itemVisualsHandle = itemVisualsHandle;
        _highlightedCurrencyItemViews = [.. Enumerable.Range(0, MostTotals).Select(_ => Total(rewards))];
        Totals = new(Gaps.S) { Align = Align.Center, Children = _highlightedCurrencyItemViews };
        Height = BannerHeight;

        var timeLeft = new Chip(_passTimer) { Tone = Hues.Night, Width = 180 };
        var names = new Column(0) { Grow = 1, Children = [_nameText, _seasonText] };
        var head = new Row(Gaps.S) { Align = Align.Center, Children = [_tokenImages[0], names, Premium, timeLeft] };
        var progress = new Row(Gaps.S) { Align = Align.Center, Padding = new(Gaps.M, 0), Children = [_slider, _tokenImages[1], _sliderNextTierText] };
        var top = new Column(Gaps.XS) { Padding = new(Gaps.M, Gaps.S), Children = [head, Totals] };
        var foot = new Node2D { Anchor = Anchor.FillBottom, Height = FootHeight, Children = [_secondaryColorImage, progress, _nextOccurrenceTimer] };
        var card = new RoundedImage { CornerRadius = Radii.Card, Anchor = Anchor.Fill, Margins = Gaps.S, Children = [_mainColorImage, _passImage, top, foot] };
        Button = ScaleOnInput.ButtonFor(card, 0.98f);
        // The upcoming switch works on this wrapper, so it can hide the badge without touching
        // what UpdateNotification has set on the item inside.
        var badge = new Node2D { Children = [_notificationItem] };
        Children = [Button, card, badge];

        _listeners = new(Button);
        PremiumStateChanger = new(Shows(Premium, when: true));
        // With true only the countdown is left in the foot, and the hidden button keeps an
        // upcoming banner from being clicked. With false it is the other way round.
        _upcomingStateChanger = new(Shows(_nextOccurrenceTimer, true), Shows(progress, false), Shows(timeLeft, false), Shows(badge, false),
            Shows(Button, false));
        // Until SetUpcomingState is called the foot shows progress, so the countdown that shares
        // its place starts hidden.
        _nextOccurrenceTimer.Active = false;
        // Only ShowGrouped sets other colours, so a travel pass keeps these.
        SetColors(Hues.Play, Hues.Play.Deep());
    }

    public Button Button { get; }

    /// Says what she has paid for.
    protected Chip Premium { get; } = new() { Tone = Hues.Gold, Active = false };

    protected BoolStateChanger PremiumStateChanger { get; }
    protected Row Totals { get; }

    static RoundedImage Plate() => new() { CornerRadius = 0, Anchor = Anchor.Fill };

    /// <summary>
    /// The second argument of the switcher holds for false and the third for true, so the node is
    /// active exactly when the state equals `when`. Duration 0 makes the change at once.
    /// </summary>
    static SetEnabledStateSwitcher Shows(Node2D node, bool when) => new(node, !when, when) { Duration = 0 };

    static WdloEconomyItemQuantityView Total(ItemVisualsHandle visuals)
    {
        var icon = new Image { Size = new(60), Solid = false };
        var amount = new Label { Style = Fonts.Number };
        var line = new Row(Gaps.XS) { Align = Align.Center, Children = [icon, amount] };
        var plate = new Hollow { Tone = Hues.Paper, Padding = new(Gaps.S, Gaps.XS), Children = [line] };
        return new() { VisualsHandle = visuals, IconImage = icon, AmountText = amount, Active = false, Children = [plate] };
    }

    void SetColors(SKColor main, SKColor secondary)
    {
        _mainColorImage.Color = main;
        _secondaryColorImage.Color = secondary;
    }
}
