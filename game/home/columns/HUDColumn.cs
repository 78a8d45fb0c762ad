namespace Wendlow;

/// The buttons at one edge of the board. Folded, it has room for one of them and shows them in turn.
/// In a tall window it lies over the board's side tiles, so there it is small, keeps still, and shows two unless the player wants to see all.
public sealed class HUDColumn : Column
{
    /// Badges and countdowns are wider than their buttons.
    public const float Overhang = 28;

    public const float FullWidth = Sizes.Tool + 2 * Overhang;

    const float Headroom = 20, Folded = Headroom + HUDButton.FullHeight, Small = 0.8f, Beside = 0.86f;
    const float TurnInterval = 2, TurnDuration = 0.35f;

    /// Of the next button, so that one sees that there are more.
    const float Glimpse = 76;

    const int FirstInView = 2;

    readonly float[] _heights = [Folded, Folded];
    readonly Column _buttons = new(Gaps.S) { Align = Align.Center, Padding = new(0, Headroom, 0, 0) };
    readonly Column _doors = new(Gaps.S) { Active = false };

    /// On the button that unfolds it: something waits among those that are folded away.
    readonly NotificationItem _call;

    public HUDColumn(PrefabSource? templates) : base(0)
    {
        var fold = new FoldButton { Active = false };
        Align = Align.Center;
        Width = FullWidth;
        ToggleButton = fold;
        _call = fold.Badge;
        _buttons.Add(_doors);
        ScrollRect = new() { Solid = false, Size = new(Width, Folded), Content = _buttons };
        Pool = new(_buttons, templates);
        Watcher = new(_buttons);
        MoveTargetHandler = new() { SearchRoot = _buttons, TemporaryParent = ScrollRect.Add(new Node2D()) };
        StateChanger = new(
            new SetRectTransformHeight(ScrollRect, _heights) { AnimationCurve = Ease.OutCubic },
            new SetZRotationStateSwitcher(fold.Arrow, 0, 180) { AnimationCurve = Ease.OutCubic });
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

    /// It lies over the board, not beside it.
    public bool IsOverBoard
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            FitWindow();
            Unfold(!value);
        }
    }

    static int MostInView => Canvas.Wide ? 5 : 7;

    IEnumerable<HUDButton> Buttons => Pool.GetItemViews().OrderBy(button => button.Index).Concat(Doors).Where(button => button.Active);

    protected override void FitWindow() => Scale = new(IsOverBoard ? Small : Canvas.Wide ? Beside : 1);

    public void AddDoor(HUDButton door)
    {
        _doors.Add(door);
        _doors.Active = true;
    }

    /// Before the scheduled buttons of lower priority, behind all others, and before the doors.
    public void PutInOrder(HUDButton button)
    {
        _doors.MoveToIndex(int.MaxValue);
        var next = Pool.GetItemViews().Where(other => other.Priority < button.Priority).Select(other => other.Index).Append(_doors.Index).Min();
        button.MoveToIndex(button.Index < next ? next - 1 : next);
    }

    /// What would fly to a button that is folded away flies to the ones in view.
    public void Unfold(bool unfolded)
    {
        SetExpanded(unfolded, force: true);
        ScrollRect.StopAutoScroll();
        if (unfolded)
            MoveTargetHandler.RestoreAll();
        else
            MoveTargetHandler.MoveAllToTemporaryParent();
        if (unfolded || IsOverBoard)
            ScrollRect.Position = Vector2.One;
        else
            ShowInTurn();
    }

    /// `force` finds the height anew when buttons have come or gone. Where all are in view anyway there is nothing to fold.
    public void SetExpanded(bool expanded, bool force = false)
    {
        var folded = IsOverBoard ? FirstInView : 1;
        _heights[0] = HeightOfFirst(folded);
        _heights[1] = HeightOfFirst(MostInView) + (Buttons.Count() > MostInView ? Glimpse : 0);
        var wasAlone = !ToggleButton.Active;
        ToggleButton.Active = Buttons.Count() > folded;
        if (!expanded && !IsOverBoard && wasAlone && ToggleButton.Active)
            ShowInTurn();
        _call.SetNotification("!", IsOverBoard && !expanded && Buttons.Skip(folded).Any(button => button.Calls));
        StateChanger.SetStateAnimated(expanded, this, force);
    }

    protected override void Destroyed() => Watcher.Dispose();

    void ShowInTurn() => ScrollRect.StartAutoScroll(TurnInterval, TurnDuration);

    /// Some have no countdown, and are lower.
    float HeightOfFirst(int count) => Headroom + Math.Max(HUDButton.FullHeight, Buttons.Take(count).Sum(button => button.Height + Gaps.S) - Gaps.S);

    sealed class FoldButton : SlabButton
    {
        public FoldButton() : this(new Chevron { Anchor = Anchor.Center, Size = new(36) })
        {
        }

        FoldButton(Node2D arrow) : base(Hues.Paper, 24, 7, arrow)
        {
            Arrow = arrow;
            Size = new(96, 60);
            Badge = Add(new NotificationItem { Anchor = Anchor.At(0.95f, 0.9f), Pivot = new(0.5f) });
        }

        public NotificationItem Badge { get; }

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
