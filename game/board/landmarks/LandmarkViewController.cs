namespace Wendlow;

/// The run to a landmark: stone by stone, a question on each. Its answer is whether she got to the end, and how many right answers she has secured.
/// The questions are the board's, which tells this screen what became of them.
public sealed partial class LandmarkViewController : ManagedResultViewController<(bool Completed, int Banked), LandmarkView>, IHUDFilter
{
    /// With so many shields a run begins at once, and no film is offered for another.
    public const int EnoughShields = 3;

    Economy _economy = null!;
    SightsItemConfig _sightsItemConfig = null!;
    BoardData _boardData = null!;
    IReadOnlyList<TileData> _tiles = [];
    bool _completed, _resumes;

    /// Right answers up to the last checkpoint of this run, and since then.
    int _savedEventCurrencyAmount, _eventCurrencyAmount;

    public BoardViewController Board { get; set; } = null!;
    public SequenceSkipHandle OnboardingSkipHandle { get; set; } = null!;
    public int CurrentProgress => Piece.PosIndex - _boardData.LandmarkSection!.StartIndex;
    public int GetStartingTile => Checkpoints.Take(Saved.LandmarkCheckpoint).LastOrDefault();

    /// The stones that she keeps, whatever becomes of this run.
    public int StoredProgress =>
        Saved.LandmarkCheckpoint <= 0 ? 0 : 1 + Checkpoints.Skip(Saved.LandmarkCheckpoint - 1).FirstOrDefault(_tiles.Count);

    internal string NextQuestion => $"{GetLandmarkName()} {CurrentProgress + 1}/{_tiles.Count}";

    BoardSaveData Saved => _boardData.SaveData;
    TileData Piece => _boardData.PlayerData!;
    IEnumerable<int> Checkpoints => Enumerable.Range(0, _tiles.Count).Where(i => _tiles[i].Is(BoardGameTileType.LandmarkCheckpoint));

    public void Init(WendlowDataManager dataManager, Economy economy, QuestSystem questSystem)
    {
        _economy = economy;
        ForgetRun();
        Board.Init(dataManager, economy, questSystem);
    }

    /// Called before each run. `cityConfig` plays no part.
    public void Init(BoardData boardData, SightsItemConfig sightsItemConfig, CityConfig cityConfig)
    {
        _boardData = boardData;
        _sightsItemConfig = sightsItemConfig;
        _tiles = boardData.LandmarkSection!.Tiles;
        _resumes = Saved.OnLandmarkRun;
        ForgetRun();
    }

    public override void InitView(LandmarkView view) => view.Init(_economy, _sightsItemConfig, null);

    public IEnumerable<BaseFragmentViewController> GetActiveFragments() => [];

    public string GetLandmarkName() => _sightsItemConfig.VisualsFor("Default").GetName(0);

    /// How far the next stone is that secures her progress, the piece's own included, and of what kind it is.
    public void QuestionsLeftToCheckpoint(out int distance, out string type)
    {
        var goal = _tiles.Skip(CurrentProgress).First(tile => tile.Kind is BoardGameTileType.LandmarkCheckpoint or BoardGameTileType.LandmarkFinalQuestion);
        distance = goal.PosIndex - Piece.PosIndex + 1;
        type = goal.TileType;
    }

    public async Task StartLandmark(LandmarkView view, IClosableViewController parentViewController, CancellationToken token)
    {
        await view.AnimateView(false, token);
        // The question of the checkpoint on which she stands has been answered.
        if (Saved.LandmarkCheckpoint >= 1)
            await Board.MovePlayer(token, 1, moveCamera: false);
        await Board.PlayTileEffects(1, parentViewController, token);
        while (!token.IsCancellationRequested && CurrentProgress < _tiles.Count - 1)
        {
            await Board.MovePlayer(token, 1, moveCamera: false);
            await Board.PlayTileEffects(1, this, token);
        }
        // A last question that could not be asked must not hold her here.
        Close();
    }

    public void ShowLandmarkInfo(bool show) => View.ShowLandmarkInfo(show);

    public void UpdateProgress(bool success) => View.UpdateProgress(success ? CurrentProgress + 1 : StoredProgress, _tiles.Count);

    public void AddEventCurrencyAmount(int amount) => _eventCurrencyAmount += amount;

    /// Secures the right answers since the last checkpoint, and returns how many they are.
    public int Bank()
    {
        var banked = _eventCurrencyAmount;
        _savedEventCurrencyAmount += banked;
        _eventCurrencyAmount = 0;
        return banked;
    }

    public Task ShowCheckpointAnimation(CancellationToken token) => View.ShowCheckpointAnimation(token);

    public void Complete()
    {
        _completed = true;
        Close();
    }

    public async Task AnimationSkipAsync(CancellationToken token) => await Game.Until(InputHandler.GetInputDown, token).Quiet();

    protected override async Task<(bool Completed, int Banked)> InternalPush(FlowStack stack, LandmarkView view, CancellationToken token)
    {
        try
        {
            // Who had closed the game during a run sets out by the button, since the question's timer starts at once.
            if (WendlowUserDataManager.GetLifeBuoyCount() >= EnoughShields && !_resumes)
                await StartLandmark(view, this, token);
            while (!IsClosing)
                await Choose(stack, view, token);
        }
        catch (OperationCanceledException) when (IsClosing)
        {
            // The run has ended in the middle of a step.
        }
        if (_completed)
            OnboardingSkipHandle.Skip();
        return (_completed, _savedEventCurrencyAmount);
    }

    async Task Choose(FlowStack stack, LandmarkView view, CancellationToken token)
    {
        using var actions = new ForceableFlowActions(stack.FlowPath, token, backEnabled: false);
        actions.Add(new FlowAction(view.NextRoundButton.OnClickAsync, () => StartLandmark(view, this, token)));
        actions.Add(new FlowAction(view.AdButton.OnClickAsync, TryWatchAd));
        actions.AddDevButton("Complete", () =>
        {
            Board.CompleteLandmark();
            Complete();
        });
        actions.AddDevButton("Fail", () => FailedQuestion(token));
        Board.AddActions(stack, this, actions, token);
        await actions.OnInvokeAsync();
    }

    void ForgetRun()
    {
        PlayOnBought = false;
        PlayOnBoughtAmount = 0;
        _completed = false;
        _savedEventCurrencyAmount = 0;
        _eventCurrencyAmount = 0;
    }
}
