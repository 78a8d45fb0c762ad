namespace Wendlow;

/// A level on the way up: its number on the line, what it brings on one side, and the points that it takes on the other. The sides take turns.
public sealed class LevelUpRewardItemView : Node2D, IItemView<TierRewardCurrencyTuple>, IViewportItemView<TierRewardCurrencyTuple>
{
    public const float RowHeight = 236;

    const float CardWidth = 436, FromLine = 72, Stop = 76, LineWidth = 20;

    readonly Card _card = new() { Size = new(CardWidth, RowHeight - 36), Padding = new(Gaps.S, Gaps.S, Gaps.M, Gaps.M) };
    readonly Image _icon = new() { Size = new(136), DieCut = true, Solid = false };
    readonly Label _kind = new() { Style = Fonts.Small };
    readonly Label _name = new() { Style = Fonts.Label.At(36), Wrap = true, MaxLines = 2 };
    readonly Label _points = new() { Style = Fonts.Heading.In(SKColors.White, Hues.Ink), Inlays = [Picture.Shipped("glowing-star")] };
    readonly Label _number = new() { Style = Fonts.Label, Anchor = Anchor.Center, Size = new(Stop), Align = Align.Center };
    readonly EconomyItemQuantityViewPool _more;
    TierRewardCurrencyTuple _level = null!;
    LevelState _state;
    float _climbed;

    public LevelUpRewardItemView(ItemVisualsHandle visuals)
    {
        Height = RowHeight;
        var more = new Row(Gaps.S);
        _more = new(more, () => ItemTemplates.SmallReward(visuals));
        _card.Add(new Row(Gaps.S) { Align = Align.Center, Grow = 1, Children = [_icon, new Column { Grow = 1, Children = [_kind, _name, more] }] });
        Children = [_number, _points, _card];
    }

    /// How many levels the player has climbed, with the part of the next one.
    public float Climbed { get => _climbed; set => Paint(ref _climbed, value); }

    /// What is shown while the level is presented elsewhere.
    public Node2D Card => _card;

    public TierRewardCurrencyTuple GetItem() => _level;

    public float GetHeight(TierRewardCurrencyTuple level, int index) => RowHeight;

    public void Init(int index) => PlaceOn(left: index % 2 == 0);

    public void Init(TierRewardCurrencyTuple level)
    {
        _level = level;
        _number.Text = (level.TierIndex + 1).ToString();
        _points.Markup = "<sprite=0> " + ((int)level.ItemConfig.TierGoal(level.TierIndex)).GetPrettyNumber();
        var first = level.TierReward.Rewards[0];
        var rest = level.TierReward.Rewards.Skip(1);
        _icon.Picture = first.ItemConfig.Icon;
        _kind.Text = Terms.Get(level.KindTerm);
        _kind.Style = Fonts.Small.In(level.KindTone.Deep(0.8f));
        _name.Text = first.Title();
        _more.Init(rest.Select(reward => reward.EconomyItem()), initDirectly: true);
        Redraw();
    }

    public void SetState(LevelState state)
    {
        Paint(ref _state, state);
        _card.Tone = state == LevelState.Current ? Hues.Gold.Pale(0.6f) : Hues.Paper;
        _number.Style = state == LevelState.Unlocked ? Fonts.Label : Fonts.Label.In(SKColors.White);
    }

    /// With a little hop.
    public void SetStateAnimated(LevelState state)
    {
        SetState(state);
        _number.Punch(0.35f, 0.4f);
        _card.Punch(0.06f, 0.4f);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var x = Area.MidX;
        var y = Area.MidY;
        // The line begins where the player set out, and ends at the last level.
        var top = _level.TierIndex == _level.ItemConfig.Tiers.Count - 1 ? y : 0;
        var bottom = Area.Height * (_level.TierIndex == 0 ? 1.5f : 1);
        DrawLine(canvas, top, bottom, Hues.Night.Fade(0.35f));
        DrawLine(canvas, Math.Clamp(y + (_level.TierIndex + 1 - _climbed) * Area.Height, top, bottom), bottom, Hues.Gold);
        canvas.Disc(x, y, Stop / 2 + 6, SKColors.White);
        canvas.Disc(x, y, Stop / 2, _state == LevelState.Unlocked ? Hues.Gold : Hues.Quiet);
    }

    protected override void DrawOver(SKCanvas canvas)
    {
        if (_state == LevelState.Unlocked && _card.Alpha > 0)
            canvas.Check(Area.MidX + (_level.TierIndex % 2 == 0 ? -1 : 1) * (FromLine + CardWidth - 20), 34, 56);
    }

    void DrawLine(SKCanvas canvas, float top, float bottom, SKColor color) =>
        canvas.DrawRect(Area.MidX - LineWidth / 2, top, LineWidth, bottom - top, Brush.Fill(color));

    void PlaceOn(bool left)
    {
        var side = left ? -1 : 1;
        _card.Anchor = Anchor.Center;
        _card.Pivot = new(left ? 1 : 0, 0.5f);
        _card.Offset = new(side * FromLine, 0);
        _points.Anchor = Anchor.Center;
        _points.Pivot = new(left ? 0 : 1, 0.5f);
        _points.Offset = new(-side * FromLine, 0);
    }
}
