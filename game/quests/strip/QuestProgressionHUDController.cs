namespace Wendlow;

/// Shows over the board how quests advance. It pays nothing: claiming is the player's pleasure, on the quests screen.
public sealed class QuestProgressionHUDController : FragmentController<QuestProgressionHUDView>, IQuestTrackerHUDListener
{
    // Seconds. What one throw advances is gathered and shown together.
    const float Gathering = 1, Opening = 0.2f, BetweenBars = 0.05f, Settling = 0.2f;

    readonly Queue<Action> _questUpdateQueue = [];
    readonly Newest _batches = new();
    QuestSystem _questSystem = null!;
    Economy _economy = null!;
    bool _initialized;

    public bool IsUpdateScheduled { get; private set; }

    /// None: the quests of all placements are shown.
    public QuestPlacementConfig? QuestPlacementConfig => null;

    public ViewLoader TileInfoHUDViewLoader { get; set; } = null!;
    public Func<bool> IsAtStarDestination { get; set; } = () => false;
    // What the board hands over and lays out. The strip itself needs none of the three.
    public CityConfig? CityConfig { get; private set; }
    public BoardData? BoardData { get; private set; }

    /// The board's own, so there is none while no board has been laid out.
    public TileInfoHUDView? TileInfoHUDView { get; private set; }

    public void Init(QuestSystem questSystem, Economy economy)
    {
        _questSystem = questSystem;
        _economy = economy;
    }

    public void InitCityConfig(CityConfig cityConfig, BoardData boardData)
    {
        CityConfig = cityConfig;
        BoardData = boardData;
        LoadTileInfo();
    }

    public override void InitView(QuestProgressionHUDView view)
    {
        _initialized = true;
        LoadTileInfo();
        view.Init();
    }

    public override Task Activate(CancellationToken token) => _initialized ? View.Show(token) : Task.CompletedTask;

    public override Task Deactivate(CancellationToken token) => _initialized ? View.Hide(token) : Task.CompletedTask;

    public void UpdatedProgress(IQuestTracker questTracker, int preUpdatedProgress, int updatedProgress)
    {
        var step = updatedProgress - preUpdatedProgress;
        // Minus the step: also those that it has just completed.
        if (!View.IsAlive() || step <= 0 || _questSystem.GetActiveTrackerQuests(questTracker, QuestPlacementConfig, -step) is not [_, ..] quests)
            return;

        // Rows of an earlier throw go, unless she is still looking at them.
        if (!IsUpdateScheduled && View.ProgressionContainer.Scale.Y == 0)
            View.Init();
        foreach (var quest in quests)
        {
            var amount = quest.Amount;
            var row = View.ItemViewPool.GetItemViews().FirstOrDefault(it => it.Quest == quest) ?? NewRow(quest, amount - step);
            _questUpdateQueue.Enqueue(() => row.UpdateQuest(amount));
        }
        ScheduleQuestUpdate();
    }

    public void ScheduleQuestUpdate()
    {
        if (IsUpdateScheduled)
            return;
        IsUpdateScheduled = true;
        UpdateLater().Forget();
    }

    void LoadTileInfo() => TileInfoHUDView = TileInfoHUDViewLoader.GetView<TileInfoHUDView>();

    QuestProgressionItemView NewRow(QuestItem quest, int progress)
    {
        var row = View.ItemViewPool.GetNewItemView();
        row.Init(quest, _questSystem, _economy);
        row.SetProgress(progress);
        return row;
    }

    async Task UpdateLater()
    {
        try
        {
            await Game.Seconds(Gathering, Token);
            RunQueue().Forget();
        }
        finally
        {
            IsUpdateScheduled = false;
        }
    }

    async Task RunQueue()
    {
        var newest = _batches.Begin(View);
        View.MakeRoom(IsAtStarDestination());
        View.ShowProgression();
        await Game.Seconds(Opening, Token);
        while (_questUpdateQueue.TryDequeue(out var moveBar))
        {
            moveBar();
            await Game.Seconds(BetweenBars, Token);
        }
        await Game.Seconds(Settling, Token);
        if (newest())
            await View.HideProgression().Ended;
    }
}
