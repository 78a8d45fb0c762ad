namespace Wendlow;

/// A row of a ranking: its place, and the card on which it slides in.
public abstract class RankingCellView<TData> : ScrollerCellView<TData>, ITypedItemView<TData> where TData : class
{
    /// From this place on the row shows a dash instead.
    public const int Unranked = 1000;

    /// The number of the one entry in a row's menu.
    public const int MenuEntry = 0;

    protected const float PictureSize = StandingsCard.PictureSize;

    readonly Row _entrant = new(Gaps.S) { Grow = 1 };
    readonly StateChanger<LeaderboardRank> _rankStateChanger;
    TData? _item;

    protected RankingCellView()
    {
        ItemBrick = new(_entrant);
        Button.Add(ItemBrick);
        Height = Sizes.Row;
        Children = [Button];
        _rankStateChanger = new(
            new SetEnabledStateSwitcher(ItemBrick.Medal, false, true, true, true),
            new SetImageStateSwitcher(ItemBrick.Medal, [null, .. StandingsCard.Medals]));
    }

    public VistrelButton Button { get; } = new() { Anchor = Anchor.Fill, OnClickTriggerEffect = PlayAudioTriggerEffect.Click };
    public Node2D ContentTransform => Button;
    public string TypeName => typeof(TData).Name;

    /// The place in the list, from 0.
    public int DataIndex { get; private set; }

    protected StandingsCard ItemBrick { get; }

    /// Null before the first `Init`.
    public TData? GetItem() => _item;

    public void Init(TData item) => _item = item;

    public sealed override void Init(TData item, int index)
    {
        Init(item);
        DataIndex = index;
        var rank = index + 1;
        ItemBrick.Tone = StandingsCard.ToneOf(IsHers(item));
        _rankStateChanger.SetState(rank <= (int)LeaderboardRank.RankThree ? (LeaderboardRank)rank : LeaderboardRank.OtherRanks);
        ItemBrick.PlaceText.Text = rank < Unranked ? rank.GetPrettyNumber() : "-";
        Fill(item);
    }

    public Tween ShowAnimation(float duration, float delay) => Slide(Canvas.WindowWidth, 0, duration, delay);

    public Tween HideAnimation(float duration, float delay) => Slide(0, Canvas.WindowWidth, duration, delay);

    public Task ShowMenu(ContextMenu menu, string term, CancellationToken token)
    {
        menu.Init([new() { Id = MenuEntry, Color = ButtonTemplate.ButtonColor.Blue, Enabled = true, Text = Terms.Get(term) }], Button.LastInputPosition);
        return menu.Show(token);
    }

    protected abstract bool IsHers(TData item);

    /// Writes all but the place.
    protected abstract void Fill(TData item);

    /// What stands between place and score, side by side.
    protected void Append(params IReadOnlyList<Node2D> parts)
    {
        foreach (var part in parts)
            _entrant.Add(part);
    }

    Tween Slide(float from, float to, float duration, float delay)
    {
        ContentTransform.StopMoves();
        ContentTransform.Shift = new(from, 0);
        return ContentTransform.ShiftTo(new(to, 0), duration, delay: delay);
    }
}
