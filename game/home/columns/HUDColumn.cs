namespace Wendlow;

/// The buttons at one edge of the board. Folded, it has room for one of them and shows them in turn.
public sealed class HUDColumn : Column
{
    /// Badges and countdowns are wider than their buttons.
    public const float Overhang = 28;

    const float Headroom = 20, Folded = Headroom + HUDButton.FullHeight;
    const int MostInView = 6;

    readonly float[] _heights = [Folded, Folded];
    readonly Column _buttons = new(Gaps.S) { Align = Align.Center, Padding = new(0, Headroom, 0, 0) };
    readonly Column _doors = new(Gaps.S) { Active = false };

    public HUDColumn(PrefabSource? templates) : base(0)
    {
        var fold = new FoldButton { Active = false };
        Align = Align.Center;
        Width = Sizes.Tool + 2 * Overhang;
        ToggleButton = fold;
        _buttons.Add(_doors);
        ScrollRect = new() { Solid = false, Size = new(Width, Folded), Content = _buttons };
        Pool = new(_buttons, templates);
        Watcher = new(_buttons);
        MoveTargetHandler = new() { SearchRoot = _buttons, TemporaryParent = ScrollRect.Add(new Node2D()) };
        StateChanger = new(
            new SetRectTransformHeight(ScrollRect, _heights) { AnimationCurve = Ease.OutCubic },
            new SetZRotationStateSwitcher(fold.Arrow, 0, 180));
        Children = [ScrollRect, fold, MoveTargetHandler];
    }

    public ClickableMultiTypeItemViewPool<HUDButton, FeatureContentTuple> Pool { get; }

    /// On while it is unfolded.
    public BoolStateChanger StateChanger { get; }

    public Button ToggleButton { get; }
    public ChildChangeWatcher Watcher { get; }
    public TemporaryMoveTargetHandler MoveTargetHandler { get; }
    public ScrollView ScrollRect { get; }

    /// The buttons that no schedule brings. They stand below the others.
    public IEnumerable<HUDButton> Doors => _doors.Children.OfType<HUDButton>();

    public void AddDoor(HUDButton door)
    {
        _doors.Add(door);
        _doors.Active = true;
    }

    /// Behind the scheduled buttons that are there, and before the doors.
    public void PutLast(HUDButton button)
    {
        _doors.MoveToIndex(int.MaxValue);
        button.MoveToIndex(_doors.Index - 1);
    }

    /// `force` finds the height anew when buttons have come or gone. With a single one there is nothing to fold.
    public void SetExpanded(bool expanded, bool force = false)
    {
        var count = Pool.GetItemViews().Concat(Doors).Count(button => button.Active);
        _heights[1] = Headroom + Math.Clamp(count, 1, MostInView) * (HUDButton.FullHeight + Gaps.S);
        ToggleButton.Active = count > 1;
        StateChanger.SetStateAnimated(expanded, this, force);
    }

    protected override void Destroyed() => Watcher.Dispose();

    sealed class FoldButton : SlabButton
    {
        public FoldButton() : this(new Chevron { Anchor = Anchor.Center, Size = new(36) })
        {
        }

        FoldButton(Node2D arrow) : base(Hues.Paper, 24, 7, arrow)
        {
            Arrow = arrow;
            Size = new(96, 60);
        }

        public Node2D Arrow { get; }
    }

    sealed class Chevron : Node2D
    {
        protected override void Draw(SKCanvas canvas)
        {
            canvas.Stroke(Hues.Ink, 9, Area.MidX - 15, Area.MidY - 7, Area.MidX, Area.MidY + 7);
            canvas.Stroke(Hues.Ink, 9, Area.MidX + 15, Area.MidY - 7, Area.MidX, Area.MidY + 7);
        }
    }
}
