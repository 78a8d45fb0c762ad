/*
 * Builds the airport screen and offers its parts to a controller, which fills them and listens to
 * the buttons. The constructor lays out the tree once; later changes go through the state changers
 * and the two item pools, one for the lines of the board and one for the cards. Scrolling and
 * dragging ScrollRect lead to the carousel methods of this class: a drag stops the running
 * movement, its end starts the slide to the closest card, and each scroll updates which cards are
 * visible and how large they are.
 */
namespace Wendlow;

/// The airport: a window on the city, the departure board, and below it the boarding cards.
public sealed partial class ChooseDestinationView : DOTweenViewSlideAnimation
{
    const float Edge = 32, Top = 96;

    public ChooseDestinationView(ItemVisualsHandle prices)
    {
        // Each of these two nodes goes both to a scroll view, which moves it, and to a pool, which
        // fills it. Both have to get the same node, or the items would not scroll.
        var lines = new Column(Gaps.XS);
        var cards = new Node2D();
        DisplayScrollRect = new() { Grow = 1, Content = lines };
        DestinationItemPoolDisplay = new(lines, () => new()
        {
            SpinDoneTriggerEffect = new PlayAudioTriggerEffect("PinSet"),
            GateTriggerEffect = new PlayAudioTriggerEffect("Hop"),
        });
        // Without a mask the cards stay visible beyond the belt's own width, and UpdateScroll
        // widens the pool's viewport to match.
        ScrollRect = new Belt(this) { Horizontal = true, Vertical = false, Mask = false, Content = cards };
        // The padding is half of what one card leaves free, so that the first and the last card
        // can also rest in the middle: a canvas of 1000 gives (1000 - 600) / 2 = 200. The constant
        // size matches GetHeight of the card, which returns CardWidth for each item.
        DestinationViewportPool = new(cards, () => new(prices))
        {
            Horizontal = true,
            ConstantItemSize = true,
            Padding = new((Canvas.Width - ChooseDestinationItemView.CardWidth) / 2),
        };
        // A scroll before the first Init has no effect, since UpdateScroll returns until the cards
        // are there.
        ScrollRect.Scrolled += UpdateScroll;
        ScrollRect.DragStarted += OnBeginDrag;
        ScrollRect.DragEnded += OnEndDrag;

        RespinPrice = new PriceButtonItemView(prices) { Width = 260 };
        // The tab buttons exist already, as property initialisers run before this body.
        // RespinPrice has none and must be assigned before it is used here.
        Draws = new Row(Gaps.S)
        {
            Align = Align.Center,
            Padding = new(Edge, 0),
            Children =
            [
                AllDestinationsButton, SpinnedDestinationsButton,
                new Label { Text = Terms.Get("Airport/Respin"), Style = Fonts.Small.On(Hues.Ink), Grow = 1, Align = Align.End }, RespinPrice,
            ],
        };
        var noTicket = new Emptiness(Icons.Ticket, Terms.Get("Airport/NoTicket"), Terms.Get("Airport/NoTicketHint"), Terms.Get("Airport/ToLocals"));
        var nowhere = new Emptiness(
            Picture.Shipped("globe-showing-europe-africa"), Terms.Get("Airport/Everywhere"), Terms.Get("Airport/EverywhereHint"),
                Terms.Get("Airport/Community"));
        GoToLocalsButton = noTicket.Action;
        CommunityButton = nowhere.Action;
        // The order counts: HasTicketStateChanger takes the first for a missing ticket and the
        // second for a world without destinations.
        Notice[] notices = [new(noTicket), new(nowhere)];

        var caption = new Label { Text = Terms.Get("Airport/Departures"), Style = Fonts.Heading.In(Hues.Paper) };
        // Nothing leaves for a traveller without a ticket, and a board without lines would look broken.
        var blank = new Column(Gaps.XS)
        {
            Active = false,
            Children = [.. Enumerable.Range(0, 3).Select(_ => new RoundedImage { Height = 84, CornerRadius = 20, Color = Hues.Paper.Fade(0.06f) })],
        };
        var board = new Card { Tone = Hues.Night, Margins = new(Edge, 0), Children = [caption, blank, DisplayScrollRect] };
        var title = new Ribbon(Terms.Get("Airport/Title")) { Anchor = Anchor.Top, Offset = new(0, Top - Gaps.L) };
        var picture = new RoundedImage { Margins = new(Edge, 0), CornerRadius = Radii.Popup, Children = [BackgroundImage] };
        var city = new Node2D { Grow = 1, Children = [picture, title] };
        var departures = new Pane(450, lowHeight: 390) { Children = [board] };
        var gates = new Node2D { MaxWidth = Canvas.Width, Children = [ScrollRect] };
        var hall = new Column(Gaps.M)
        {
            Padding = new(0, Top, 0, Gaps.L),
            Children =
            [
                new Sides(Gaps.M, leftShare: 0.5f, mostLeft: Canvas.Width) { Grow = 1, Right = [departures], Children = [city, departures, Draws] },
                new Node2D { Height = ChooseDestinationItemView.CardHeight + Gaps.L, Children = [gates, .. notices, LeftButton, RightButton] },
            ],
        };
        FromDirection = Direction.Down;
        Children = [new Table { Children = [hall, CloseButton] }];

        SpinningStateChanger = new(new SetCanvasGroupAlphaStateSwitcher(LeftButton, 1, 0), new SetCanvasGroupAlphaStateSwitcher(RightButton, 1, 0));
        // The arrows start out hidden. Reveal brings them back after the cards are dealt, provided
        // the player can travel.
        SpinningStateChanger.SetState(true);
        // The values stand for Ticket, NoTicket and NoDestinations. With a ticket neither notice
        // nor blank lines show; each of the other states has its own notice, and both have the
        // blank lines.
        HasTicketStateChanger = new(
            new SetEnabledStateSwitcher(notices[0], false, true, false),
            new SetEnabledStateSwitcher(notices[1], false, false, true),
            new SetEnabledStateSwitcher(blank, false, true, true));
        // True stands for the list of all cities. The two tabs have their tones the other way
        // round, so one is gold while the other is paper.
        AllDestinationsStateChanger = new(Tab(AllDestinationsButton, Hues.Paper, Hues.Gold), Tab(SpinnedDestinationsButton, Hues.Gold, Hues.Paper));
    }

    public enum TicketState
    {
        Ticket,
        NoTicket,
        NoDestinations,
    }

    public Button CloseButton { get; } = new MarkButton(Mark.Close) { Anchor = Anchor.TopRight, Offset = new(-Gaps.S, -Gaps.L) };
    public Button LeftButton { get; } = new MarkButton(Mark.Back) { Shortcuts = [Key.Left] };
    public Button RightButton { get; } = new MarkButton(Mark.On) { Shortcuts = [Key.Right] };
    public Button GoToLocalsButton { get; }
    public Button CommunityButton { get; }

    /// The two lists and the way to a new draw, for a world with more cities than one draw offers.
    public Node2D Draws { get; }

    public PushButton AllDestinationsButton { get; } = new(Terms.Get("Airport/All")) { Height = Sizes.SmallButton };
    public PushButton SpinnedDestinationsButton { get; } = new(Terms.Get("Airport/Drawn")) { Height = Sizes.SmallButton };
    public PriceButtonItemView RespinPrice { get; }
    public Button RespinButton => RespinPrice.Button!;

    public LoadingBackgroundImage BackgroundImage { get; } = new() { Solid = false, Fit = Fit.Cover };
    public ScrollView DisplayScrollRect { get; }
    public ScrollView ScrollRect { get; }
    public ItemViewPool<ChooseDestinationDisplayItemView> DestinationItemPoolDisplay { get; }
    public ClickableViewportItemViewPool<ChooseDestinationItemView, DestinationViewData> DestinationViewportPool { get; }

    /// On, the arrows are away: while the cards are dealt, and when she cannot travel.
    public BoolStateChanger SpinningStateChanger { get; }
    public StateChanger<TicketState> HasTicketStateChanger { get; }
    public BoolStateChanger AllDestinationsStateChanger { get; }

    static SetColorStateSwitcher Tab(PushButton button, SKColor off, SKColor on) =>
        new(() => button.Tone, tone => button.Tone = tone, off, on) { Duration = 0 };

    /// In the place of the cards, and in a wide window as broad as what hangs above it.
    sealed class Notice : Card
    {
        readonly Emptiness _words;

        public Notice(Emptiness words)
        {
            _words = words;
            Anchor = Anchor.Center;
            Padding = new(Gaps.L, 64);
            // Hidden until HasTicketStateChanger picks it, so that it does not cover the cards.
            Active = false;
            Children = [words];
        }

        protected override void FitWindow()
        {
            const float Larger = 1.4f;
            Scale = new(Canvas.Wide ? Larger : 1);
            // The width is divided by the scale so that it comes out right once enlarged: a page
            // of 1464 gives (1464 - 64) / 1.4 = 1000, which appears as 1400 and leaves an Edge on
            // both sides. In a narrow window the words have the fixed width instead, so just one
            // of the two is set at a time.
            Width = Canvas.Wide ? (Canvas.Page.X - 2 * Edge) / Larger : float.NaN;
            _words.Width = Canvas.Wide ? float.NaN : Emptiness.UsualWidth;
        }
    }

    /// The wheel moves it card by card.
    sealed class Belt(ChooseDestinationView airport) : ScrollView
    {
        protected override void Wheel(PointerEvent e)
        {
            e.Take();
            // Only the sign counts, so one event moves at most one card however far the wheel
            // turned: 3 leads to the card before, -0.5 to the next. With 0 the closest card is
            // centred again.
            airport.MoveBy(-Math.Sign(e.Wheel));
        }
    }
}
