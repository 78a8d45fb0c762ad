namespace Wendlow;

/// The cards pass by, the one in the middle largest, and come to rest with one in the middle.
partial class ChooseDestinationView
{
    const int OpeningCard = 2;

    /// This far from the middle a card is smallest.
    const float Falloff = 1000;

    IReadOnlyList<DestinationViewData> _destinationData = [];
    Routine? _movement;
    bool _inited, _isSnapping;
    int _selectedIndex = -1;

    /// While the cards are faster than this, they are left to slide.
    public float SnappingVelocityThreshold { get; init; } = 300;

    /// Seconds for which a card that was asked for is held in the middle.
    public float SnapTime { get; init; } = 3;

    public IReadOnlyList<ChooseDestinationItemView> Cards => DestinationViewportPool.GetVisibleItemViews();

    /// Where there is room for several cards, all of them can be read.
    static float Shrinking => Canvas.Wide ? 0.2f : 0.5f;

    float ContentX => -ScrollRect.Window.Left;
    ChooseDestinationItemView? Closest => Cards.MinBy(Distance);

    public void Init(IReadOnlyList<DestinationViewData> destinationData)
    {
        StopMovement();
        _destinationData = destinationData;
        _selectedIndex = -1;
        _inited = true;
        DestinationViewportPool.Init(destinationData);
        ScrollRect.LayoutNow();
        // A draw closes most gates, and she shall not begin before one of those.
        var opening = destinationData.Where(card => !card.IsClosed).MinBy(card => Math.Abs(card.Index - OpeningCard));
        SetPosition(GetNormalizedPositionForIndex(opening?.Index ?? OpeningCard));
        UpdateScroll();
    }

    public void PreviousItem() => MoveBy(-1);

    public void NextItem() => MoveBy(1);

    public void OnBeginDrag() => StopMovement();

    public void OnEndDrag()
    {
        if (!_isSnapping)
            _movement = Run(SlideAndLerp);
    }

    public void StopMovement()
    {
        _isSnapping = false;
        ScrollRect.Velocity = Vector2.Zero;
        _movement?.Stop();
    }

    public void UpdateScroll()
    {
        if (!_inited)
            return;
        // The window shows cards beside the canvas too.
        var beside = (Canvas.WindowWidth / Canvas.Closeup - Canvas.Width) / 2;
        DestinationViewportPool.SetViewport(ScrollRect.Window.Left - beside, ScrollRect.Window.Right + beside);
        UpdateCarouselScaling();
    }

    public void UpdateCarouselScaling()
    {
        var selected = Closest?.GetItem().Index ?? -1;
        if (selected < 0 || selected >= _destinationData.Count)
            return;
        foreach (var card in Cards)
        {
            card.SetSelected(card.GetItem().Index == selected);
            card.ContentRectTransform.Scale = new(1 - Shrinking * Math.Min(Distance(card) / Falloff, 1));
        }

        // Scrolls that begin in every frame would fight each other.
        if (selected == _selectedIndex)
            return;
        _selectedIndex = selected;
        LeftButton.Enabled = selected > 0;
        RightButton.Enabled = selected < _destinationData.Count - 1;
        foreach (var (i, line) in DestinationItemPoolDisplay.GetItemViews().Index())
        {
            line.SelectedStateChanger.SetState(i == selected);
            if (i == selected)
                DisplayScrollRect.ScrollTo(line, 0.2f).Forget();
        }
    }

    /// How far the carousel has been scrolled, from 0 to 1, when this card is in the middle.
    public float GetNormalizedPositionForIndex(int index) =>
        Math.Clamp(-CenteredX(index) / Math.Max(ScrollRect.Content.Area.Width - ScrollRect.Area.Width, 0.1f), 0, 1);

    /// Where the content lies when the card so many places from the closest one is in the middle.
    public float GetClosestItemPosition(int offset) =>
        Cards is [var first, ..] ? CenteredX(Math.Clamp(GetClosestItemIndex(offset), first.GetItem().Index, Cards[^1].GetItem().Index)) : 0;

    public int GetClosestItemIndex(int offset) => Closest is { } card ? Math.Clamp(card.GetItem().Index + offset, 0, _destinationData.Count - 1) : 0;

    protected override void Resized() => _selectedIndex = -1;

    /// The arrows lie over the pictures of the neighbouring cards, not over their names; in a wide window there is room for them above the cards.
    protected override void FitWindow()
    {
        const float OverPictures = 130, OverCards = 44, Pitch = 110;
        LeftButton.Anchor = Canvas.Wide ? Anchor.TopRight : Anchor.Left;
        LeftButton.Offset = Canvas.Wide ? new(-Edge - Pitch, OverCards) : new(Edge, OverPictures);
        RightButton.Anchor = Canvas.Wide ? Anchor.TopRight : Anchor.Right;
        RightButton.Offset = new(-Edge, Canvas.Wide ? OverCards : OverPictures);
        UpdateScroll();
    }

    void MoveBy(int cards)
    {
        StopMovement();
        var target = GetNormalizedPositionForIndex(GetClosestItemIndex(cards));
        _movement = Run(token => LerpToContent(target, token));
    }

    async Task LerpToContent(float lerpTarget, CancellationToken token)
    {
        _isSnapping = true;
        var start = ScrollRect.Position.X;
        for (var elapsed = 0f; elapsed < SnapTime; await Game.NextFrame(token))
        {
            elapsed += Game.Delta;
            SetPosition(Calc.Mix(start, lerpTarget, Math.Min(elapsed / 0.3f, 1)));
        }
        _isSnapping = false;
    }

    async Task SlideAndLerp(CancellationToken token)
    {
        _isSnapping = true;
        while (Math.Abs(ScrollRect.Velocity.X) > SnappingVelocityThreshold)
            await Game.NextFrame(token);
        var target = GetClosestItemPosition(0);
        for (var x = ContentX; Math.Abs(x - target) > 1; await Game.NextFrame(token))
        {
            x = Calc.Mix(x, target, Math.Min(Game.Delta * 7.5f, 1));
            SetContentX(x);
        }
        _isSnapping = false;
        SetContentX(target);
    }

    float CenteredX(int index) => (ScrollRect.Area.Width - ChooseDestinationItemView.CardWidth) / 2 - DestinationViewportPool.GetItemPosition(index);

    float Distance(ChooseDestinationItemView card) => Math.Abs(CenteredX(card.GetItem().Index) - ContentX);

    void SetPosition(float normalized) => ScrollRect.Position = ScrollRect.Position with { X = normalized };

    void SetContentX(float x) => ScrollRect.ScrollTo(new Vector2(-x, 0)).Forget();
}
