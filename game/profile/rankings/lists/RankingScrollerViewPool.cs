namespace Wendlow;

/// The best thousand, fetched as the player scrolls. Her own row stays in sight, however far down it is.
public abstract class RankingScrollerViewPool<TRow, TData> : ScrollerViewPoolBatched<TRow, TData>
    where TRow : PeriodRankingCellView<TData> where TData : class
{
    /// Each row takes this much longer to slide in than the one above it.
    const float SlideSeconds = 0.075f;

    /// After this the screen listens again, and the list fills when it can.
    const float LongestWait = 3;

    readonly LoadingIcon _loading = new();
    readonly Emptiness _nobody = new(Picture.Shipped("trophy"), Terms.Get("Leaderboard/Empty"), Terms.Get("Leaderboard/EmptyHint")) { Active = false };
    readonly Emptiness _noAnswer =
        new(Picture.Shipped("satellite-antenna"), Terms.Get("Leaderboard/NoAnswer"), Terms.Get("Leaderboard/NoAnswerHint"), Terms.Get("Try again"));

    // A rank counts only if nothing has been asked for or found since.
    readonly Newest _rankRequests = new();

    protected RankingScrollerViewPool(Func<TRow> prefab) : base(prefab)
    {
        BatchSize = 50;
        BatchCount = RankingCellView<TData>.Unranked / BatchSize;
        LoadOffset = 25;
        Anchor = Anchor.Fill;
        Gap = Gaps.XS;
        // The rows keep away from the window's edges, but the list takes the wheel and drags there too.
        Padding = new(Gaps.M + Gaps.XS, Gaps.XS);
        Least = 900;
        _noAnswer.Active = false;
        Extra.Add(new Node2D { Children = [_loading, _nobody, _noAnswer] });
    }

    public Button RetryButton => _noAnswer.Action;

    protected TopListPeriodType Period { get; private set; }

    protected bool IsRegional { get; private set; }

    protected virtual bool HasOwnRow => true;

    /// What is pinned while her row is not among those that have come.
    protected abstract TData? OwnRow { get; }

    public void SetRegional(bool regional) => IsRegional = regional;

    public void SetPeriod(TopListPeriodType period) => Period = period;

    /// Begins anew from the first row. Ends when the rows are there, or take too long. The first time it waits for hers too, if `withOwnRow`.
    public Task Open(bool withOwnRow, CancellationToken token)
    {
        var filling = Fill();
        var limit = Game.RealTime + LongestWait;
        filling.Forget();
        return Game.Until(() => filling.IsCompleted && (!withOwnRow || !HasOwnRow || StickyCellView != null) || Game.RealTime > limit, token);
    }

    public override void Clear()
    {
        _rankRequests.Begin(this);
        _loading.SetLoading(false, awaitAnimation: false);
        _nobody.Active = false;
        _noAnswer.Active = false;
        base.Clear();
    }

    public override void UpdateStickyCell()
    {
        var wanted = _rankRequests.Begin(this);
        if (!HasOwnRow)
            return;
        foreach (var batch in Batches)
            if (batch.CellsData.FindIndex(IsOwn) is >= 0 and var place)
            {
                SetStickyCell(batch.StartIndex + place, batch.CellsData[place]);
                return;
            }
        PinByRank(wanted).Forget();
    }

    /// None when the service refuses.
    protected abstract Task<List<TData>?> GetRows(int skip, int limit);

    /// How many stand before her; -1 when the service refuses.
    protected abstract Task<int> GetOwnRank();

    protected abstract bool IsOwn(TData row);

    protected override async Task LoadBatchData(ScrollerBatch<TData> batch)
    {
        var rows = await ServiceCalls.Ask(() => GetRows(batch.StartIndex, batch.BatchSize));
        batch.CellsData = rows ?? [];
        batch.Loaded = true;
        if (batch != Batches[0])
            return;
        _loading.SetLoading(false, awaitAnimation: false);
        _nobody.Active = rows is [];
        _noAnswer.Active = rows == null;
    }

    async Task Fill()
    {
        Clear();
        // Every row reads it as it is filled, also the pinned one and those that scroll in later.
        PeriodRankingCellView<TData>.CurrentPeriodType = Period;
        _loading.SetLoading(true, awaitAnimation: false);
        var arriving = Init(default);
        var batches = Batches;
        await arriving;
        if (batches != Batches)
            return;
        foreach (var (place, row) in CellViews.Index())
        {
            row.SetScoreType(Period);
            row.ShowAnimation(place * SlideSeconds, 0);
            if (StickyCellView is { Active: true } pinned && pinned.DataIndex == row.DataIndex)
                pinned.ShowAnimation(place * SlideSeconds, 0);
        }
    }

    async Task PinByRank(Func<bool> wanted)
    {
        const int Unranked = RankingCellView<TData>.Unranked;
        var rank = await ServiceCalls.Ask<int?>(async () => await GetOwnRank());
        if (wanted() && OwnRow is { } own)
            SetStickyCell(rank is >= 0 and < Unranked ? rank.Value : Unranked, own);
    }
}
