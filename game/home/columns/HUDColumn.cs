namespace Wendlow;

/// The buttons at one edge of the board. It begins folded, with the few that matter most right now.
/// In a tall window there is room for one beside the board. Unfolded it covers tiles, so it is small there, and folds again when the player goes on.
public sealed class HUDColumn : Column
{
    /// Badges and countdowns are wider than their buttons.
    public const float Overhang = 28;

    public const float FullWidth = Sizes.Tool + 2 * Overhang;

    const float Headroom = Gaps.S, Small = 0.8f, Beside = 0.86f;
    const float TurnInterval = 2, TurnDuration = 0.35f;

    /// How much of the next button peeps out, so that one sees that there are more.
    const float Glimpse = 116;

    readonly float[] _heights = [HUDButton.FullHeight, HUDButton.FullHeight];
    readonly Column _buttons = new(Gaps.S) { Align = Align.Center };
    readonly List<HUDButton> _doors = [];

    /// On the button that unfolds it: something waits among those that are folded away.
    readonly NotificationItem _call;

    public HUDColumn(PrefabSource? templates) : base(0)
    {
        var fold = new FoldButton { Active = false };
        Align = Align.Center;
        Padding = new(0, Headroom, 0, 0);
        Width = FullWidth;
        ToggleButton = fold;
        _call = fold.Badge;
        ScrollRect = new Shaft(this) { Solid = false, Size = new(Width, _heights[0]), Content = _buttons };
        Pool = new(_buttons, templates);
        Watcher = new(_buttons);
        MoveTargetHandler = new() { SearchRoot = _buttons, TemporaryParent = ScrollRect.Add(new Node2D()) };
        StateChanger = new(
            new SetRectTransformHeight(ScrollRect, _heights) { AnimationCurve = Ease.OutCubic },
            new SetZRotationStateSwitcher(fold.Arrow, 0, 180) { AnimationCurve = Ease.OutCubic });
        Children = [ScrollRect, fold, MoveTargetHandler];
    }

    public ClickableMultiTypeItemViewPool<HUDButton, FeatureContentTuple> Pool { get; }
    public BoolStateChanger StateChanger { get; }

    public Button ToggleButton { get; }
    public ChildChangeWatcher Watcher { get; }
    public TemporaryMoveTargetHandler MoveTargetHandler { get; }
    public ScrollView ScrollRect { get; }

    /// The buttons that no schedule brings. They stand below the others.
    public IReadOnlyList<HUDButton> Doors => _doors;

    /// Unfolded it lies over the board, not beside it.
    public bool IsOverBoard
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            FitWindow();
        }
    }

    public static Vector2 FoldedSize(bool isOverBoard) =>
        ScaleOf(isOverBoard) * new Vector2(FullWidth, Headroom + FirstInView(isOverBoard) * (HUDButton.FullHeight + Gaps.S) + FoldButton.Thickness);

    static int MostInView => Canvas.Wide ? 5 : 7;

    IEnumerable<HUDButton> Buttons => Pool.GetItemViews().OrderBy(button => button.Index).Concat(Doors).Where(button => button.Active);

    public void AddDoor(HUDButton door) => _doors.Add(_buttons.Add(door));

    /// First what waits for her, then what matters more, and of equals what ends sooner. The doors stand below.
    public void PutInOrder()
    {
        var buttons = Pool.GetItemViews().OrderByDescending(it => it.Calls).ThenByDescending(it => it.Priority).ThenBy(it => it.Ends);
        foreach (var (i, button) in buttons.ToArray().Index())
            button.MoveToIndex(i);
    }

    /// Once the player has folded it herself, it shows the others in turn where that hides nothing of the board.
    public void Toggle()
    {
        Unfold(!StateChanger.CurrentState);
        if (!StateChanger.CurrentState && !IsOverBoard)
            ScrollRect.StartAutoScroll(TurnInterval, TurnDuration);
    }

    public void Unfold(bool unfolded)
    {
        if (!unfolded)
            PutInOrder();
        SetExpanded(unfolded, force: true);
        ScrollRect.StopAutoScroll();
        ScrollRect.Position = Vector2.One;
    }

    /// `force` finds the height anew when buttons have come or gone. Where all are in view anyway there is nothing to fold.
    /// What would fly to a button that is folded away flies to the ones in view.
    public void SetExpanded(bool expanded, bool force = false)
    {
        var first = FirstInView(IsOverBoard);
        _heights[0] = HeightOfFirst(first);
        _heights[1] = HeightOfFirst(MostInView) + (Buttons.Count() > MostInView ? Glimpse : 0);
        ToggleButton.Active = Buttons.Count() > first;
        _call.SetNotification("!", !expanded && Buttons.Skip(first).Any(button => button.Calls));
        if (expanded || !ToggleButton.Active)
            MoveTargetHandler.RestoreAll();
        else
            MoveTargetHandler.MoveAllToTemporaryParent();
        // Unfolded it scrolls wherever the pointer is, also between two buttons. Folded it turns by itself, and would be left with half a button in view.
        ScrollRect.Solid = ScrollRect.Enabled = expanded;
        StateChanger.SetStateAnimated(expanded, this, force);
    }

    protected override void FitWindow()
    {
        Scale = new(ScaleOf(IsOverBoard));
        SetExpanded(StateChanger.CurrentState, force: true);
    }

    protected override void Destroyed() => Watcher.Dispose();

    static int FirstInView(bool isOverBoard) => isOverBoard ? 1 : Canvas.Wide ? 3 : 2;

    static float ScaleOf(bool isOverBoard) => isOverBoard ? Small : Canvas.Wide ? Beside : 1;

    /// Some buttons have no countdown, and are lower.
    float HeightOfFirst(int count) => Math.Max(Sizes.Tool, Buttons.Take(count).Sum(button => button.Height + Gaps.S) - Gaps.S);

    /// The upper button's badge looks over the edge. Unfolded, the buttons fade away where they go on below.
    sealed class Shaft(HUDColumn column) : ScrollView
    {
        // Above the gap ends the button that has just turned away.
        const float Fade = 40, Gap = Gaps.S - 4;

        static readonly SKPaint Fading = new()
        {
            BlendMode = SKBlendMode.DstIn,
            Shader = SKShader.CreateLinearGradient(default, new(0, Fade), [SKColors.White, SKColors.Transparent], SKShaderTileMode.Clamp),
        };

        SKRect Sight => Area with { Top = Area.Top - Gap };

        bool GoesOn => column.StateChanger.CurrentState && Window.Bottom < Content.Area.Height - 1;

        protected override void Draw(SKCanvas canvas)
        {
            if (GoesOn)
                canvas.SaveLayer(Sight, null);
        }

        protected override void Clip(SKCanvas canvas) => canvas.ClipRect(Sight);

        protected override void DrawOver(SKCanvas canvas)
        {
            if (!GoesOn)
                return;
            canvas.Translate(0, Area.Bottom - Fade);
            canvas.DrawRect(0, 0, Area.Width, Fade, Fading);
            canvas.Restore();
        }
    }

    sealed class FoldButton : SlabButton
    {
        public const float Thickness = 60;

        public FoldButton() : this(new Chevron { Anchor = Anchor.Center, Size = new(36) })
        {
        }

        FoldButton(Node2D arrow) : base(Hues.Paper, 24, 7, arrow)
        {
            Arrow = arrow;
            Size = new(96, Thickness);
            Badge = Add(new NotificationItem { Anchor = Anchor.At(0.95f, 0.5f), Pivot = new(0.5f) });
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
