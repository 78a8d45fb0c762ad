namespace Wendlow;

/// What lies over the map: the cards of the cities, and the locals who wait for the player in the newest one.
public sealed class WorldmapViewUI : AnimationView
{
    const float Pitch = 604, Foot = 170, LowFoot = 24, HiddenAt = -1500, Popping = 0.3f;

    /// Units from the middle at which a card is smallest.
    const float Falloff = 1000;

    readonly Pill _balance = new(Icons.Ticket) { Anchor = Anchor.TopLeft };
    readonly LocalsGraphic _localsGraphic = new() { Anchor = Anchor.Center };
    readonly Node2D _localsContainer, _top;
    readonly Row _buttons;

    /// A button's own size answers to the pointer, so these grow and shrink for it.
    readonly Node2D _close, _locations;
    WorldMapUILocationItemView? _currentLocation;

    public WorldmapViewUI(ItemVisualsHandle prices)
    {
        var arrow = new Arrow { Anchor = Anchor.Center, Size = new(_localsGraphic.Width + 90, 44) };
        var unlock = new Ribbon(Terms.Get("WorldMap/OffWeGo")) { Anchor = Anchor.Top, Offset = new(0, -150) };
        var choose = new Chip { Text = Terms.Get("WorldMap/Choose"), Tone = Hues.Night, Anchor = Anchor.Top, Offset = new(0, -300) };
        _buttons = new(Gaps.L) { Children = [LeftButton, MiddleButton, RightButton] };
        Active = false;
        // Only the row takes the pointer: beside its ends the map does.
        ScrollSnap.Solid = false;
        ScrollSnap.Content.Solid = true;
        ScrollSnap.Turning += _ => SlabButton.LetRest(ScrollSnap);
        ScrollSnap.Scrolled += () =>
        {
            LeftButton.Enabled = ScrollSnap.Page > 0;
            RightButton.Enabled = ScrollSnap.Page < ScrollSnap.Stops - 1;
        };
        LocationsUIViewPool = new(ScrollSnap.Content, () => MakeCard(prices));
        _localsContainer = new() { Anchor = Anchor.Top, Pivot = new(0.5f, 0), Size = _localsGraphic.Size, Children = [arrow, _localsGraphic] };
        LocationsUI = new Belt(ScrollSnap) { Anchor = Anchor.FillBottom, Children = [_localsContainer, ScrollSnap, _buttons] };
        _top = new() { Children = [new Ribbon(Terms.Get("WorldMap/Title")) { Anchor = Anchor.Top, Offset = new(0, -48) }, _balance, HomeButton] };
        _close = new() { Anchor = Anchor.TopRight, Size = CloseButton.Size, Children = [CloseButton] };
        _locations = new() { Anchor = Anchor.Bottom, Offset = new(0, Gaps.L), Size = LocationsButton.Size, Children = [LocationsButton] };
        Children = [new Spread { Children = [unlock, choose, _top, _close, _locations, LocationsUI] }];

        UnlockModeStateChanger = new(new SetEnabledStateSwitcher(unlock, false, true));
        ChooseCityUnlockStateChanger = new(new SetEnabledStateSwitcher(choose, false, true));
        LocalsButtonDirectionStateChanger = new(new SetZRotationStateSwitcher(arrow, 0, 180));
        LocalsButtonHoveringStateChanger = new(
            new SetCanvasGroupAlphaStateSwitcher(arrow, 0, 1),
            new SetAnchoredPositionStateSwitcher(_localsContainer, new Vector2(0, -10), new Vector2(0, Gaps.XS)) { AnimationCurve = Ease.OutQuad });
    }

    public Node2D LocationsUI { get; }
    public ClickableItemViewPool<WorldMapUILocationItemView> LocationsUIViewPool { get; }

    public Pager ScrollSnap { get; } = new() { Anchor = Anchor.FillTop, Height = WorldMapUILocationItemView.CardHeight, Pitch = Pitch, Mask = false };
    public MarkButton CloseButton { get; } = new(Mark.Close) { Anchor = Anchor.Center, Size = new(92) };

    /// Brings the cards back when they are away.
    public ToolButton LocationsButton { get; } = new(Picture.Shipped("world-map")) { Anchor = Anchor.Center, Size = new(120) };

    /// Leads to the newest city.
    public ToolButton HomeButton { get; } = new(Picture.Shipped("compass"), Hues.Paper) { Anchor = Anchor.TopRight, Size = new(100) };
    public MarkButton LeftButton { get; } = new(Mark.Back) { Size = new(100) };

    /// Leads back to the city that was chosen last.
    public ToolButton MiddleButton { get; } = new(Picture.Shipped("round-pushpin"), Hues.Paper) { Size = new(100) };
    public MarkButton RightButton { get; } = new(Mark.On) { Size = new(100) };

    public BoolStateChanger UnlockModeStateChanger { get; }
    public BoolStateChanger ChooseCityUnlockStateChanger { get; }

    /// The first is on while the locals' card lies beyond an edge of the window, the second when that is the left one.
    public BoolStateChanger LocalsButtonHoveringStateChanger { get; }
    public BoolStateChanger LocalsButtonDirectionStateChanger { get; }
    public bool LocationsUIVisible { get; private set; } = true;

    /// Off when every city is open, and nothing left to pay for.
    public bool ShowsBalance { set => _balance.Active = value; }

    /// Where there is room for several cards, all of them can be read.
    static float Shrinking => Canvas.Wide ? 0.22f : 0.33f;

    /// The locals of this city ride on its card.
    public void Init(BackgroundImageCache backgroundImageCache, CityConfig? cityConfig)
    {
        _currentLocation = LocationsUIViewPool.GetItemViews().FirstOrDefault(card => card.CityConfig.CityId == cityConfig?.CityId);
        _localsContainer.Active = _currentLocation != null;
        _localsGraphic.SetLocals(cityConfig, backgroundImageCache);
    }

    public void ShowBalance(Picture icon, int amount)
    {
        _balance.Icon.Picture = icon;
        _balance.Text = amount.GetPrettyNumber();
    }

    /// Cards shrink towards the sides, and draw together so that no gap grows between them.
    /// A card moves as a whole: of a long row, what lies beyond the window is not drawn.
    public void ShrinkNeighbours()
    {
        if (ScrollSnap.Page < 0)
            return;
        foreach (var (i, card) in LocationsUIViewPool.GetItemViews().Index())
        {
            var x = (i - ScrollSnap.Place) * ScrollSnap.Pitch;
            var away = Math.Min(Math.Abs(x) / Falloff, 1);
            card.ContentRectTransform.Scale = new(1 - Shrinking * away);
            card.Shift = new(Shrinking * away * (Math.Sign(x) * Falloff * away / 2 - x), 0);
        }
    }

    public void ShowLocationsUI(float duration) => Slide(visible: true, duration);

    public void HideLocationsUI(float duration) => Slide(visible: false, duration);

    public void ShowUI() => _close.ScaleTo(1, Popping, Ease.OutBack);

    public void HideUI()
    {
        _close.ScaleTo(0, Popping, Ease.InBack);
        _locations.StopMoves();
        _locations.Scale = Vector2.Zero;
    }

    public void OnAwake() => ScrollSnap.Scrolled += UpdateLocalsContent;

    public void UpdateLocalsContent()
    {
        if (_currentLocation == null)
            return;
        // The cards run on to both edges of a wide window.
        var edge = Canvas.WindowWidth / Canvas.Closeup / 2;
        var width = _localsContainer.Width;
        var x = (_currentLocation.ContentRectTransform.Box.Center.X - LocationsUI.Box.Center.X) / Canvas.Closeup;
        var beyond = Math.Abs(x) > edge - 0.8f * width;
        LocalsButtonHoveringStateChanger.SetStateAnimated(beyond, this);
        if (beyond)
            LocalsButtonDirectionStateChanger.SetState(x < 0);
        _localsContainer.Shift = new(Calc.Clamp(x, width - edge, edge - width), 0);
    }

    protected override void Awake() => OnAwake();

    protected override void Appeared()
    {
        // Or there would be nothing to hide.
        LocationsUIVisible = true;
        _locations.Scale = Vector2.Zero;
        _close.Scale = Vector2.Zero;
        LocalsButtonHoveringStateChanger.SetState(false);
        HideLocationsUI(0);
    }

    /// Not only when the cards scroll: the window may have got another shape.
    protected override void LateUpdate() => UpdateLocalsContent();

    /// The map is seen up to both edges of the window, and free between them. In a wide one the arrows leave it more room below.
    protected override void FitWindow()
    {
        var wide = Canvas.Wide;
        var aside = wide ? 0 : (Canvas.WindowWidth - Canvas.Width) / 2;
        _balance.Offset = new(64 - aside, -196);
        HomeButton.Offset = new(-32 + aside, -186);
        _close.Offset = new(-36 + aside, -50);
        LocationsUI.Height = ScrollSnap.Height + (wide ? LowFoot : Foot);
        _buttons.Anchor = wide ? Anchor.TopRight : Anchor.Bottom;
        _buttons.Offset = wide ? new(-Gaps.M, 250) : new(0, Gaps.L);
    }

    WorldMapUILocationItemView MakeCard(ItemVisualsHandle prices)
    {
        var card = new WorldMapUILocationItemView(prices);
        card.Tapped += () => ScrollSnap.GoTo(ScrollSnap.Pages.ToList().IndexOf(card));
        return card;
    }

    void Slide(bool visible, float duration)
    {
        if (visible == LocationsUIVisible)
            return;
        LocationsUIVisible = visible;
        LocationsUI.StopMoves();
        _top.StopMoves();
        LocationsUI.OffsetTo(new(0, visible ? 0 : HiddenAt), duration, Ease.InOutSine);
        _top.ShiftTo(new(0, visible ? 0 : -HiddenAt), duration, Ease.InOutSine);
        _locations.ScaleTo(visible ? 0 : _close.Scale.X, duration);
    }

    /// Each notch of the wheel moves the cards by one.
    sealed class Belt(Pager cards) : Node2D
    {
        protected override void Wheel(PointerEvent e)
        {
            e.Take();
            var notches = Math.Sign(e.Wheel) * Math.Max(1, (int)Math.Abs(e.Wheel));
            cards.GoTo(Math.Clamp(cards.Page - notches, 0, cards.Stops - 1));
        }
    }

    /// Points to the right from the right end of its box.
    sealed class Arrow : Node2D
    {
        protected override void Draw(SKCanvas canvas) =>
            canvas.Shape(Hues.Night, new(Area.Right - 34, 0), new(Area.Right, Area.MidY), new(Area.Right - 34, Area.Bottom));
    }
}
