/*
 * Moves a node that belongs to another parent into this popup and returns it later. `Show` works
 * out where the card will rest, notes its old place in `_home` and sends it there; `Arranged`
 * keeps it on that spot once it has landed. `Hide` and `Disappeared` both return it through
 * `GiveBack`. While `_home` is set, the card is on loan.
 */
namespace Wendlow;

/// Asks whether to fly, and borrows the city's card for as long as it does.
public sealed class WorldMapTravelConfirmView : AnimationView
{
    readonly Node2D _locationItemTarget = new() { Height = 540, Scale = new(0.9f) };
    readonly Label _description = new() { Style = Fonts.Heading, Align = Align.Center, Wrap = true };
    Node2D? _content;
    (Node Parent, int Index, Vector2 Offset, Vector2 Scale)? _home;
    bool _hasLanded;

    public WorldMapTravelConfirmView()
    {
        var popup = AddPopup(new(Terms.Get("WorldMap/Title"))
        {
            Children = [_locationItemTarget, _description, new Row(Gaps.M) { Children = [StayButton, TravelButton] }],
        });
        popup.Close.Active = false;
        WaitForAnimations = true;
    }

    public PushButton StayButton { get; } = new(Terms.Get("WorldMap/Stay"), Hues.Info) { Grow = 1 };
    public PushButton TravelButton { get; } = new(Terms.Get("WorldMap/Fly"), Hues.Play) { Grow = 1, Rests = true };

    public void Init(Node2D content, CityConfig cityConfig)
    {
        _content = content;
        _description.Text = Terms.Get("ChooseDestination/Next Destination Description").Replace("{[destination]}", cityConfig.CityName);
    }

    public override async Task Show(CancellationToken token)
    {
        Active = false;
        await Game.Seconds(0.1f, token);
        // Measured before the popup shrinks to make its entrance.
        this.Sample(ShowClip, ShowClip!.Length);
        // The positions read next must belong to the final pose that was just sampled, so the
        // layout is brought up to date first.
        LayoutNow();
        var target = _locationItemTarget.WorldPosition;
        var size = _locationItemTarget.WorldScale.X;
        // Awaited only at the end, so that the popup's entrance and the card's flight run side by
        // side.
        var showing = base.Show(token);
        if (_content is { Parent: { } parent } content)
        {
            // Noted before the move below, after which the card's parent would be this view.
            _home = (parent, parent.Children.ToList().IndexOf(content), content.Offset, content.Scale);
            content.StopMoves();
            content.MoveTo(this, keepPlace: true);
            _hasLanded = false;
            // The scaling takes 0.6 s and the move 0.5 s, so the longer one reports the landing.
            // Until then `Arranged` leaves the card alone and does not cut its flight short.
            content.ScaleTo(size, 0.6f, Ease.OutBack).Then(() => _hasLanded = true);
            content.MoveTo(target, 0.5f, Ease.OutBack);
        }
        await showing;
    }

    public override async Task Hide(CancellationToken token)
    {
        var hiding = base.Hide(token);
        GiveBack();
        await hiding;
    }

    /// The window may get another shape while she thinks about it.
    protected override void Arranged()
    {
        if (_home == null || !_hasLanded || Vector3.Distance(_content!.WorldPosition, _locationItemTarget.WorldPosition) < 0.01f)
            return;
        _content.Scale = new(_locationItemTarget.WorldScale.X);
        _content.WorldPosition = _locationItemTarget.WorldPosition;
    }

    /// <summary>
    /// Covers a view that goes away without `Hide`. After a `Hide` that returned the card, `_home`
    /// is null and this does nothing.
    /// </summary>
    protected override void Disappeared() => GiveBack();

    void GiveBack()
    {
        if (_home is not { Parent.Alive: true } home || !_content.IsAlive())
            return;
        // Cleared before the card moves, so that `Arranged` does not pull it back into the popup
        // on its way home.
        _home = null;
        _content.StopMoves();
        _content.MoveTo(home.Parent, keepPlace: true);
        _content.MoveToIndex(home.Index);
        _content.ScaleTo(home.Scale, 0.5f, Ease.InBack);
        _content.OffsetTo(home.Offset, 0.5f, Ease.InBack);
    }
}
