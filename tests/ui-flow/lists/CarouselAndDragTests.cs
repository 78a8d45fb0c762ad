/*
 * Runs a carousel and a drag controller with one small piece that serves both as item view and as
 * draggable. The carousel test reads the result from the offsets of the visible pieces. In the
 * drag test a simulated player presses and moves a piece, whose pointer handler starts the drag,
 * and the target decides on release whether it counts. The game loop is created for each test and
 * disposed after it.
 */
namespace Tests.UiFlow.Lists;

public sealed class CarouselAndDragTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    /// <summary>
    /// Each expected pair is an item and the x of its slot. The chosen item stands in the middle,
    /// at slot 2 of five, and its neighbours wrap round the ends of the list. Of four slots only
    /// three are filled, and two items appear once each instead of repeating. Turning an empty list
    /// does nothing.
    /// </summary>
    [Theory]
    [InlineData(5, "abcdefg", 0, "f0 g1 a2 b3 c4")]
    [InlineData(5, "abcdefg", -1, "e0 f1 g2 a3 b4")]
    [InlineData(4, "abcdefg", 1, "a0 b1 c2")]
    [InlineData(5, "ab", 0, "b3 a4")]
    [InlineData(5, "", 1, "")]
    public void A_carousel_wraps_its_items_round_the_chosen_one(int slots, string items, int turn, string shown)
    {
        // The slot number doubles as the x offset, so a view's offset tells which slot it took.
        var places = Enumerable.Range(0, slots).Select(slot => new SelectionCarouselIndexData(new(slot, 0)));
        var carousel = Scene.Current.Add(new SelectionCarousel<Piece, char>(() => new()) { CarouselItemViewPositions = [.. places] });
        carousel.Init([.. items], 0);
        if (turn != 0)
            carousel.Pagination(turn);
        var views = carousel.FindAll<Piece>(hidden: false).OrderBy(view => view.Offset.X);
        Assert.Equal(shown, string.Join(' ', views.Select(view => $"{view.GetItem()}{view.Offset.X}")));
    }

    [Theory]
    [InlineData(300, false, true)]
    [InlineData(-300, false, false)]
    [InlineData(300, true, false)]
    public async Task A_drag_counts_when_it_ends_on_the_target_and_is_still_wanted(float dropAt, bool cancel, bool accepted)
    {
        var pieces = new ItemViewPool<Piece>(Scene.Current.Add(new Node2D()), () => new());
        var drags = new DragController<Piece, char, RightHalf>(new());
        // The controller must listen before the piece is taken from the pool, since this is its
        // only way to learn of the piece.
        pieces.SetInstanceListener(drags);
        using var wanted = new CancellationTokenSource();
        var drop = drags.OnFullDragCompleteAsync(wanted.Token);
        var piece = pieces.GetNewItemView();
        piece.Init('a');
        _loop.Step();
        var player = new Player(_loop);
        // The piece is anchored in the centre and 100 wide, so a press at the origin hits it.
        player.Press(Vector2.Zero);
        player.MoveTo(new(dropAt, 0));
        if (cancel)
            wanted.Cancel();
        player.Release();
        // Cancelling does not break off the drag: the piece is still let go, and the wait ends
        // with the release itself, without another frame.
        Assert.True(drop.IsCompleted && piece.LetGo);
        // A cancelled wait returns false and the default char instead of throwing.
        Assert.Equal((accepted, accepted ? 'a' : default), await drop);
    }

    sealed class RightHalf : IDraggableTarget<Piece, char>
    {
        public void UpdateForDraggable(Piece piece) => piece.Alpha = ValidPosition(piece) ? 1 : 0.5f;

        public char AcceptTargetItem(Piece piece) => piece.GetItem();

        /// <summary>
        /// The border at x = 0 does not belong to the target.
        /// </summary>
        public bool ValidPosition(Piece piece) => piece.InputPosition().X > 0;
    }

    sealed class Piece : Button, IItemView<char>, ISelectionCarouselItemView, IDraggable
    {
        char _item;
        Action? _dragStarted;

        public Piece()
        {
            Anchor = Anchor.Center;
            Size = new(100);
        }

        public bool LetGo { get; private set; }

        public char GetItem() => _item;

        public void Init(char item) => _item = item;

        public Node2D GetCanvasGroup() => this;

        /// <summary>
        /// Assignment keeps a single callback, so a later registration replaces the earlier one.
        /// </summary>
        public void RegisterDragStartCallback(Action dragStartAction) => _dragStarted = dragStartAction;

        public void UnregisterDragStartCallback() => _dragStarted = null;

        public void OnDragStart(Vector2 position) => LetGo = false;

        public void OnDragEnd() => LetGo = true;

        public void UpdatePosition(Vector2 position) => WorldPosition = new(position, 0);

        public Vector3 InputPosition() => WorldPosition;

        /// <summary>
        /// The base method is not called, so a press only starts the drag.
        /// </summary>
        protected internal override void PointerDown(PointerEvent e) => _dragStarted?.Invoke();
    }
}
