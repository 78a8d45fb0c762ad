namespace Wendlow;

/// A row of a ranking: its place, and the card on which it slides in.
public abstract class RankingCellView<TData> : ScrollerCellView<TData>, ITypedItemView<TData> where TData : class
{
    /// From this place on there is none.
    public const int Unranked = 1000;

    /// The number of the one entry in a row's menu.
    public const int MenuEntry = 0;

    protected const float PictureSize = 92;

    readonly Card _itemBrick = new() { Anchor = Anchor.Fill, Radius = Radii.Cell, Padding = new(Gaps.S, 10, Gaps.M, 18) };
    readonly Label _rankText = new() { Anchor = Anchor.Fill, Style = Fonts.Heading, Align = Align.Center };
    readonly Row _contents;
    readonly StateChanger<LeaderboardRank> _rankStateChanger;
    TData? _item;

    protected RankingCellView()
    {
        Image[] medals = [Medal("1st"), Medal("2nd"), Medal("3rd")];
        var place = new Node2D { Size = new(88, 80), Children = [_rankText, .. medals] };
        _contents = _itemBrick.Add(new Row(Gaps.S) { Grow = 1, Children = [place] });
        Button.Add(_itemBrick);
        Height = Sizes.Row;
        Children = [Button];
        _rankStateChanger = new(
            new SetEnabledStateSwitcher(_rankText, true, false, false, false),
            new SetEnabledStateSwitcher(medals[0], false, true, false, false),
            new SetEnabledStateSwitcher(medals[1], false, false, true, false),
            new SetEnabledStateSwitcher(medals[2], false, false, false, true));
    }

    public VistrelButton Button { get; } = new() { Anchor = Anchor.Fill, OnClickTriggerEffect = PlayAudioTriggerEffect.Click };
    public Node2D ContentTransform => Button;
    public string TypeName => typeof(TData).Name;

    /// The place in the list, from 0.
    public int DataIndex { get; private set; }

    /// Null before the first `Init`.
    public TData? GetItem() => _item;

    public void Init(TData item) => _item = item;

    public sealed override void Init(TData item, int index)
    {
        Init(item);
        DataIndex = index;
        var rank = index + 1;
        _itemBrick.Tone = IsHers(item) ? Hues.Gold.Pale(0.5f) : Hues.Paper;
        _rankStateChanger.SetState(rank <= (int)LeaderboardRank.RankThree ? (LeaderboardRank)rank : LeaderboardRank.OtherRanks);
        _rankText.Text = rank < Unranked ? rank.GetPrettyNumber() : "-";
        Fill(item);
    }

    public Tween ShowAnimation(float duration, float delay) => Slide(Canvas.WindowWidth, 0, duration, delay);

    public Tween HideAnimation(float duration, float delay) => Slide(0, Canvas.WindowWidth, duration, delay);

    /// Opens the menu where the row was pressed, with this one entry.
    public Task ShowMenu(ContextMenu menu, string term, CancellationToken token)
    {
        menu.Init([new() { Id = MenuEntry, Color = ButtonTemplate.ButtonColor.Blue, Enabled = true, Text = Terms.Get(term) }], Button.LastInputPosition);
        return menu.Show(token);
    }

    /// The player herself, or her team.
    protected abstract bool IsHers(TData item);

    /// Writes all but the place.
    protected abstract void Fill(TData item);

    /// What follows the place, side by side.
    protected void Append(params IReadOnlyList<Node2D> parts)
    {
        foreach (var part in parts)
            _contents.Add(part);
    }

    protected static Row Figure(Picture icon, Label number, float iconSize = Sizes.InlineIcon) =>
        new(Gaps.XS) { MinWidth = 150, Justify = Align.End, Children = [new Image(icon) { Size = new(iconSize), Solid = false }, number] };

    static Image Medal(string place) => new(Picture.Shipped(place + "-place-medal")) { Anchor = Anchor.Fill, Fit = Fit.Inside, Solid = false };

    Tween Slide(float from, float to, float duration, float delay)
    {
        ContentTransform.StopMoves();
        ContentTransform.Shift = new(from, 0);
        return ContentTransform.ShiftTo(new(to, 0), duration, delay: delay);
    }
}
