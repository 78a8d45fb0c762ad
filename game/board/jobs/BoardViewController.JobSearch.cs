namespace Wendlow;

/// The newspaper finds the player one of the jobs that are still open in the city.
partial class BoardViewController
{
    /// Seconds.
    const float BeforeJob = 0.1f;

    JobCardItemView? _jobItemView;
    Picture? _jobSprite;

    public JobSearchViewController JobSearchViewController { get; set; } = null!;

    IEnumerable<JobItemConfig> OpenJobs => CurrentCityConfig.JobItemConfigs.Take(JobSearchViewController.JobsOnOffer).Where(job => !job.IsCompleted);
    IEnumerable<BoardGameTileView> Newspapers =>
        BoardGame.TilePool.GetItemViews().OfType<BoardGameTileView>().Where(tile => tile.TileType == BoardGameTileType.Newspaper);

    public void InitJobTiles()
    {
        // The last city's job is still printed on them.
        BoardGame.InitJobTiles(CardBacks.Job.Value[0]);
        BoardGame.UpdateJobCardStacksVisible();
        TurnNewspapers(animated: false);
    }

    /// Takes the first job that is not done, without a search. Nothing asks so far: in play a search always finds it.
    public void InitCurrentJob()
    {
        _currentJobItemConfig = CurrentCityConfig.JobItemConfigs.FirstOrDefault(job => !job.IsCompleted);
        InitCurrentJobCoroutine(_currentJobItemConfig).Forget();
    }

    /// Prints the job on the cards of all newspapers. Without a job they carry none.
    public Task InitCurrentJobCoroutine(JobItemConfig? jobItemConfig) => BoardGame.Run(async token =>
    {
        if (jobItemConfig == null)
        {
            BoardGame.InitJobTiles(null);
            return;
        }

        // This view is only there to be printed on the cards, so nobody sees it.
        _jobItemView ??= Scene.Current.Add(new Node2D { Alpha = 0 }).Add(new JobCardItemView(Items.RowVisuals));
        await _jobItemView.Show(token);
        _jobItemView.Init(jobItemConfig, _cityImageCache);
        await Game.EndOfFrame(token);
        var print = _jobItemView.Print();
        await _jobItemView.Hide(token);
        _jobSprite?.Dispose();
        _jobSprite = print;
        BoardGame.InitJobTiles(_jobSprite);
    }).Ended;

    async Task SearchAndDoJob(TileData? tile)
    {
        if (!OpenJobs.Any())
            return;
        var saved = _boardData.SaveData;
        saved.JobOnTheLine = TileUnderPiece.Is(BoardGameTileType.Newspaper);
        WendlowUserDataManager.SetDirty().Forget();
        try
        {
            JobSearchViewController.Saved = saved;
            _currentJobItemConfig = await Stack.Push(JobSearchViewController);
            await InitCurrentJobCoroutine(_currentJobItemConfig);
            var preloading = PreloadQuestions(NewspaperFor(tile)?.GetItem());
            await Game.Seconds(BeforeJob, Token);
            await Loading(preloading);
            await LoadJobQuestion(tile);
        }
        finally
        {
            (saved.JobOnTheLine, saved.CallingJob) = (false, null);
        }
    }

    /// A job that begins elsewhere takes its cards from the first newspaper.
    BoardGameTileView? NewspaperFor(TileData? tile) => Newspapers.FirstOrDefault(paper => paper.GetItem()?.Id == tile?.Id) ?? Newspapers.FirstOrDefault();

    /// The newspapers lie face down when all jobs are done, and then this is true.
    bool TurnNewspapers(bool animated)
    {
        var allDone = CurrentCityConfig.JobItemConfigs.Count > 0 && !OpenJobs.Any();
        foreach (var paper in Newspapers)
            paper.SetTileFlipped(allDone, animated);
        return allDone;
    }
}
