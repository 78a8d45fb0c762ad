/*
 * Lays out the rank badges along a progress bar and slides the strip to bring one rank to the
 * middle. BuildLayout has to run first, since SetData and AnimateRankChange do nothing without
 * badges. Both turn a level into a bar value, a sideways offset and badge states, SetData at once
 * and AnimateRankChange over time. Badges, arrows and bar share the same normalized positions, so
 * they stay in line.
 */
namespace Wendlow;

/// The ranks in a row, on a bar that is filled up to hers. The whole strip can slide, so that one rank rests on its anchor.
public sealed class TrailmoorLeagueRankLayout : Node2D
{
    const float SlideSeconds = 0.6f;

    readonly Bar _progressBar = new();
    readonly Node2D _container = new();
    readonly List<TrailmoorLeagueRankItemView> _rankItems = [];
    int _currentRankCount;
    /// <summary>
    /// The height that a locked strip keeps while it slides; it is read anew from Offset before
    /// each build or move.
    /// </summary>
    float _baseY;

    public TrailmoorLeagueRankLayout() => Children = [_progressBar, _container];

    public Func<TrailmoorLeagueRankItemView>? BadgeTemplate { get; init; }
    public Func<Node2D>? ArrowTemplate { get; init; }
    public IReadOnlyList<TrailmoorLeagueRankDefinition> DefaultRanks { get; init; } = [];

    /// The share of the width that stays free at each end.
    public float EdgePaddingNormalized { get; init; } = 0.05f;

    public float VerticalOffset { get; init; }
    public bool LockLayoutYPosition { get; init; } = true;

    public IReadOnlyList<TrailmoorLeagueRankItemView> RankItems => _rankItems;
    public float Progress { get => _progressBar.Value; private set => _progressBar.Value = value; }

    /// <summary>
    /// Falls back to the default ranks while nothing, or an empty list, has been built.
    /// </summary>
    int RankCount => _currentRankCount > 0 ? _currentRankCount : DefaultRanks.Count;

    public void BuildLayout(IReadOnlyList<TrailmoorLeagueRankDefinition>? ranks)
    {
        // Only null brings in the defaults; an empty list leaves the strip empty.
        ranks ??= DefaultRanks;
        _currentRankCount = ranks.Count;
        _baseY = Offset.Y;
        ClearLayout();
        if (BadgeTemplate == null)
            return;
        _progressBar.Anchor = new(new(EdgePaddingNormalized, 0.5f), new(1 - EdgePaddingNormalized, 0.5f));
        _progressBar.Offset = new(0, VerticalOffset);
        foreach (var (index, rank) in ranks.Index())
        {
            var badge = _container.Add(BadgeTemplate());
            badge.Init(rank);
            badge.SetRankState(RankItemState.Locked, animate: false);
            _rankItems.Add(badge);
            PositionElement(badge, GetNormalizedPosition(index, ranks.Count));
            // An arrow goes between two neighbours, so ten ranks get nine. Index 0 puts it before
            // the badges among the children.
            if (ArrowTemplate != null && index < ranks.Count - 1)
                PositionElement(_container.Add(ArrowTemplate(), at: 0), GetMidNormalizedPosition(index, ranks.Count));
        }
    }

    public void ClearLayout()
    {
        _rankItems.Clear();
        // Walks over a copy, so that the loop does not depend on a list that may change as
        // children are destroyed.
        foreach (var child in _container.Children.Reverse().ToList())
            child.Destroy();
    }

    public void SetData(int level, bool moveToRank)
    {
        if (_rankItems.Count == 0)
            return;
        _baseY = Offset.Y;
        Progress = GetNormalizedProgress(level);
        UpdateRankStates(level, animate: false);
        // With ten ranks, a width of 3300 and scale 1, level 3 sits at 0.35 and the strip moves by
        // (0.5 - 0.35) * 3300 = 495 to the right.
        if (moveToRank)
            SetLayoutPosition(GetPositionForRank(level));
    }

    /// Cancelled, it stays where it has got to.
    public async Task AnimateRankChange(int fromLevel, int toLevel, CancellationToken token)
    {
        if (_rankItems.Count == 0)
            return;
        _baseY = Offset.Y;
        // X holds the place and Y the progress, so one interpolation keeps the strip and the bar
        // in step.
        var from = new Vector2(GetPositionForRank(fromLevel), GetNormalizedProgress(fromLevel));
        var to = new Vector2(GetPositionForRank(toLevel), GetNormalizedProgress(toLevel));
        Show(from);
        // Without a difference the loop is skipped and only the badges are updated.
        for (var elapsed = 0f; from != to && elapsed < SlideSeconds;)
        {
            token.ThrowIfCancellationRequested();
            elapsed += Game.Delta;
            // The limit of 1 makes the last step land exactly on the target, however long the
            // frame was.
            Show(Vector2.Lerp(from, to, Ease.OutCubic.At(Math.Min(1, elapsed / SlideSeconds))));
            await Game.NextFrame(token);
        }
        // Comes after the slide, so the new badge grows once it has reached the middle. A
        // cancelled slide leaves the badges in their old states.
        UpdateRankStates(toLevel, animate: true);

        void Show(Vector2 placeAndProgress)
        {
            SetLayoutPosition(placeAndProgress.X);
            Progress = placeAndProgress.Y;
        }
    }

    /// <summary>
    /// Ten ranks with a padding of 0.05 stand 0.1 apart, from 0.05 to 0.95. A single rank stands in
    /// the middle, which also avoids a division by zero, and an index beyond either end gets the
    /// place of that end.
    /// </summary>
    public float GetNormalizedPosition(int index, int count) =>
        count < 2 ? 0.5f : EdgePaddingNormalized + Math.Clamp(index / (count - 1f), 0, 1) * (1 - 2 * EdgePaddingNormalized);

    public float GetMidNormalizedPosition(int index, int count) => (GetNormalizedPosition(index, count) + GetNormalizedPosition(index + 1, count)) / 2;

    public void PositionElement(Node2D? element, float normalizedPosition)
    {
        if (element == null)
            return;
        element.Anchor = Anchor.At(Math.Clamp(normalizedPosition, 0, 1), 0.5f);
        element.Pivot = new(0.5f);
        element.Offset = new(0, VerticalOffset);
    }

    /// <summary>
    /// A share of the bar, not of the strip. Level 3 of ten ranks gives 3 / 9, and as the bar runs
    /// from 0.05 to 0.95 its filled part ends at 0.35, right at that badge.
    /// </summary>
    public float GetNormalizedProgress(int level) => RankCount <= 1 ? 0 : Math.Clamp(level / (RankCount - 1f), 0, 1);

    /// A level above all ranks has no badge that could grow, so there nothing moves.
    public void UpdateRankStates(int level, bool animate)
    {
        // A negative level counts as the lowest rank.
        var current = Math.Max(0, level);
        foreach (var (index, badge) in _rankItems.Index())
        {
            var state = index < current ? RankItemState.Completed : index == current ? RankItemState.Current : RankItemState.Locked;
            badge.SetRankState(state, animate && level < _rankItems.Count);
        }
    }

    /// Where the strip has to be for this rank to stand in the middle.
    public float GetPositionForRank(int level) =>
        (0.5f - GetNormalizedPosition(level, RankCount)) * (float.IsNaN(Width) ? Area.Width : Width) * Scale.X;

    /// <summary>
    /// When locked, the height comes from _baseY, so a caller that has moved the strip up or down
    /// needs SetData or BuildLayout to take that over first.
    /// </summary>
    public void SetLayoutPosition(float xPos) => Offset = new(xPos, LockLayoutYPosition ? _baseY : Offset.Y);
}
