/*
 * Builds the card's nodes once, in the constructor, and ties them to state changers, so that a
 * later change of state is enough to change the look. `Init` and the update methods set most of
 * these states, and the controller reads some of them back to decide what a press does. Nodes lie
 * inside one another, each switched by its own changer, and a button is seen only when all those
 * around it are on. Sizes that depend on the window are left to `FitWindow`.
 */
namespace Wendlow;

/// What a city's card is made of, and how its states look.
partial class WorldMapUILocationItemView
{
    /// <summary>
    /// The row of cards takes its height from here, but has its own pitch of 604, which leaves 44
    /// between two cards of full size. A wider card needs a wider pitch.
    /// </summary>
    public const float CardWidth = 560, CardHeight = 560;

    /// <summary>
    /// Shared by the price button and the space of the usual buttons, so the card keeps its layout
    /// when one replaces the other.
    /// </summary>
    const float ButtonHeight = 100;

    readonly LoadingBackgroundImage _flagLoadingImage = new() { Solid = false };
    readonly CityTitle _bigCityTitle = new(56) { Width = 260, Height = 88, AutoSize = (32, 56) };
    readonly Label _countryTitle = new() { Style = Fonts.Small, Align = Align.End, Wrap = true, Grow = 1 };
    readonly Label _lockedHint = new() { Style = Fonts.Small, Align = Align.Center, AlignDown = Align.Center, Wrap = true };
    readonly Bar _progress = new();
    readonly Chip[] _signs;
    readonly BoolStateChanger _currentLocationStateChanger, _progressionStateChanger, _chooseCityStateChanger, _purchaseOfferStateChanger;

    /// `prices` has the pictures of what a city may cost.
    public WorldMapUILocationItemView(ItemVisualsHandle prices)
    {
        var check = Corner(new CheckMark());
        var padlock = Corner(new Padlock());
        var here = new Chip { Text = Terms.Get("WorldMap/Here"), Tone = Hues.Gold, Anchor = Anchor.TopLeft, Offset = new(Gaps.S, -Gaps.S) };
        var newest = new Chip { Text = Terms.Get("WorldMap/Newest"), Tone = Hues.Night, Anchor = Anchor.BottomLeft, Offset = new(Gaps.S) };
        // `open` and `closed` follow the unlock state, the two buttons in `open` whether the
        // player is here, and `usual` the purchase offer. On a locked card that is for sale
        // `closed` is on, but `usual` is off, so the price stands where the hint would be.
        var open = new Node2D { Children = [VisitButton1, VisitButton2] };
        var closed = new Node2D { Children = [_lockedHint] };
        var usual = new Node2D { Children = [open, closed] };
        var hint = new Chip { Text = Terms.Get("WorldMap/ForSale"), Tone = Hues.Go, Anchor = Anchor.BottomLeft, Offset = new(Gaps.S) };
        var choice = new Node2D { Children = [hint] };
        _signs = [here, newest, hint];
        PriceItemView = new(prices, ButtonHeight);
        VisitButton1.Text = Terms.Get("WorldMap/Visit");
        VisitButton1.Tone = Hues.Go;
        VisitButton2.Text = Terms.Get("WorldMap/Stay");
        VisitButton2.Tone = Hues.Info;
        // Several of these buttons are seen at once, so no key may press one.
        VisitButton1.Spends = true;

        ContentRectTransform.Add(new Card(Gaps.XS)
        {
            Padding = new(Gaps.S, Gaps.S, Gaps.S, Gaps.M),
            Children =
            [
                new RoundedImage { Grow = 1, Children = [BackgroundImageTransform, LocalsGraphic, here, newest, choice, check, padlock] },
                new Row(Gaps.XS) { Padding = new(Gaps.XS, 0), Children = [_flagLoadingImage, _bigCityTitle, _countryTitle] },
                _progress,
                new Node2D { Height = ButtonHeight, Children = [usual, PriceItemView] },
            ],
        });
        ContentRectTransform.Add(LoadingContent);
        // The row scales `ContentRectTransform`, not the card itself. Whatever is added beside it
        // would keep its full size.
        Children = [ContentRectTransform];
        ContentRectTransform.Clicked += () => Guard.CallAll(Tapped);
        // `_onPurchase` is read at the press, so callbacks registered later count. `PriceItemView`
        // has to exist by now, because `PurchaseOfferButton` asks it for the button; if it has
        // none, nothing is subscribed.
        PurchaseOfferButton?.Clicked += () => Guard.CallAll(_onPurchase, this);

        // Values go by position, one for each state in the order of the enum. The first state here
        // shows the hint and the padlock, the other three the buttons.
        UnlockStateChanger = new(
            Shows(open, false, true, true, true),
            Shows(closed, true, false, false, false),
            new SetScaleStateSwitcher(padlock, Vector2.One, Vector2.Zero, Vector2.Zero, Vector2.Zero) { AnimationCurve = Ease.InBack });
        CityProgressStateChanger = new(
            Shows(check, false, false, false, true),
            new SetCanvasGroupAlphaStateSwitcher(BackgroundImageTransform, 0.45f, 1, 1, 1));
        _currentLocationStateChanger = new(Shows(here, false, true), Shows(VisitButton1, true, false), Shows(VisitButton2, false, true));
        _progressionStateChanger = new(
            Shows(newest, false, true),
            // Only one of the cities moves the journey on.
            new SetColorStateSwitcher(() => VisitButton1.Tone, tone => VisitButton1.Tone = tone, Hues.Go, Hues.Play));
        _chooseCityStateChanger = new(Shows(choice, false, true));
        // `hint` also lies in `choice`, so it needs both an offer and a player who may choose her
        // cities.
        _purchaseOfferStateChanger = new(Shows(PriceItemView, false, true), Shows(hint, false, true), Shows(usual, true, false));
    }

    /// What the row of cards shrinks and draws together.
    public Button ContentRectTransform { get; } = new() { Anchor = Anchor.Center, Size = new(CardWidth, CardHeight) };
    public StateChanger<CityProgressState> CityProgressStateChanger { get; }

    /// Not shown: the locals who ride on the newest city's card belong to `WorldmapViewUI`.
    public LocalsGraphic LocalsGraphic { get; } = new() { Anchor = Anchor.Bottom };
    public PriceButtonItemView PriceItemView { get; }
    public Button? PurchaseOfferButton => PriceItemView.Button;

    /// <summary>
    /// Starts switched off. The controller hands it to the purchase, and nothing in this class
    /// turns it on.
    /// </summary>
    public Node2D LoadingContent { get; } = new RoundedImage
    {
        Active = false,
        Solid = true,
        CornerRadius = Radii.Card,
        Children = [new RoundedImage { Color = Hues.Night.Fade(0.62f) }, new Image(Picture.Shipped("airplane")) { Anchor = Anchor.Center, Size = new(140) }],
    };

    /// A wide window shows many cards at once, and those far from the middle are small. All of them can be read.
    protected override void FitWindow()
    {
        var wide = Canvas.Wide;
        // Starts from `Fonts.Small` each time, not from the label's present style, so repeated
        // calls do not add up.
        _countryTitle.Style = _lockedHint.Style = Fonts.Small.At(wide ? 38 : Fonts.Small.Size);
        _flagLoadingImage.Size = new(wide ? 60 : 76);
        _progress.Height = wide ? 48 : 40;
        foreach (var sign in _signs)
            sign.Height = wide ? 60 : 50;
    }

    /// <summary>
    /// With a duration of 0 the node switches at once even in an animated change, while the
    /// padlock's scale and the picture's alpha can take their time.
    /// </summary>
    static SetEnabledStateSwitcher Shows(Node node, params bool[] when) => new(node, when) { Duration = 0 };

    /// <summary>
    /// Gives back the node it was given. The single negative offset counts for both axes and moves
    /// the sign inwards, left and down.
    /// </summary>
    static Node2D Corner(Node2D sign)
    {
        sign.Anchor = Anchor.TopRight;
        sign.Offset = new(-Gaps.S);
        sign.Size = new(60);
        return sign;
    }
}
