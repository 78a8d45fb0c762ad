using System.Diagnostics.CodeAnalysis;

namespace Olvix;

/// Owns the player's document. The whole game reads it and changes it in place, and what changes reaches the service by itself.
public partial class UserDataManager<T> where T : BaseUserData, new()
{
    const string Endpoint = "player-data";

    /// The service refuses a document with this code when another game has started with the player since.
    const int PlayedElsewhere = 9;

    /// Seconds from the first change to the upload.
    const float BackendUpdateMinInterval = 10;

    /// Seconds for which an unchanged document waits for the service. Whoever closes the game with nothing to save is not kept.
    const float Patience = 1;

    /// For so long a service that has not answered is not asked again: a game that closes saves several times, and would wait each time.
    const float Silence = 5;

    /// Seconds between two looks for changes that nobody has reported.
    const float LookInterval = 30;

    static readonly PerRun<State> Own = new(() => new());

    /// Until there is a document this is an empty one, and what is written into it is lost. Replacing it is no reported change.
    public static T Data
    {
        get => Own.Value.Data ?? Own.Value.Blank;
        set => Own.Value.Data = value;
    }

    public static bool HasData => Own.Value.Data != null;
    public static bool Initialized => HasData;

    /// Something has changed since the last upload began. Set it through `SetDirtyState`, which also sets the time of the upload.
    public static bool IsDirty
    {
        get => Own.Value.IsDirty;
        set => Own.Value.IsDirty = value;
    }

    /// An upload that nobody forces may go out.
    public static bool CanUpdateBackend => Initialized && Game.RealTime >= Own.Value.NextSaveTime;

    /// Why the last upload has failed; none when it has worked.
    public static Exception? SaveFailure => Own.Value.Saver?.Failure;

    /// How many uploads have failed in a row.
    public static int FailedSaves => Own.Value.Saver?.Failures ?? 0;

    /// The journey goes on in another game, so this one saves nothing any more. A new start fetches it.
    public static bool GoesOnElsewhere => Own.Value.GoesOnElsewhere;

    /// Called before each look at the document, for what is kept elsewhere while the game runs.
    public static Action? OnSendDataToBackend
    {
        get => Own.Value.Complete;
        set => Own.Value.Complete = value;
    }

    /// Another player's id, or none, ends all saving: from then on the document here belongs to nobody. The next start loads the right one.
    [AllowNull]
    public static string PlayerID
    {
        get => DataKeys.PlayerOf(typeof(T));
        set
        {
            if (value == PlayerID)
                return;
            Own.Value.Saver?.Stop();
            DataKeys.Set(DataKeys.OfDocument(typeof(T)), value);
        }
    }

    /// Fails when the service has no document for this player.
    public static async Task Init()
    {
        Own.Value.Saver?.Stop();
        var own = Own.Value = new();
        // Asking for the updater makes it.
        _ = UserDataUpdater.Instance;
        UserDataUpdater.OneSecondPassed -= Tick;
        UserDataUpdater.OneSecondPassed += Tick;
        UserDataUpdater.ApplicationFocusChanged -= FocusChanged;
        UserDataUpdater.ApplicationFocusChanged += FocusChanged;
        App.Quitting -= SaveNow;
        App.Quitting += SaveNow;

        own.Data = await LoadFromBackend() ?? throw new ServiceException("The service does not hand out the player's document.", OlvixApi.StartRefusal);
        var player = PlayerID;
        own.Saver = new(Write, (text, token) => Send(player, text, token), IsMissed);
        own.Saver.Failed += MarkDirty;
    }

    /// None when the service refuses. As long as it is away this takes.
    public static async Task<T?> LoadFromBackend()
    {
        var request = Request<JObject>.BuildBaseRequest(Endpoint);
        request.Method = "GET";
        request.DataKey = DataKeys.Get(DataKeys.OfDocument(typeof(T)));
        request.Insist = true;
        return await OlvixApi.SendRequest(request) is { Success: true, Data: { } stored } ? DocumentText.Read<T>(stored) : null;
    }

    /// The first change sets the time of the upload, later ones travel with it.
    public static async Task SetDirtyState(bool dirty)
    {
        if (dirty && !HasData)
            Log.Warning("Something was changed before the player's document was there, and is lost.");
        if (dirty && !IsDirty)
            Own.Value.NextSaveTime = Game.RealTime + BackendUpdateMinInterval;
        IsDirty = dirty;
        // The upload itself waits for the end of the frame: whoever reports a change may be in the middle of several that belong together.
        if (!dirty || !CanUpdateBackend)
            return;
        await Game.EndOfFrame(Game.RunToken);
        await SaveToBackend(false);
    }

    /// True when the service has everything. Unless forced, nothing happens before a change is due.
    public static Task<bool> SaveToBackend(bool force)
    {
        var own = Own.Value;
        if (own.Saver == null || !(force || IsDirty && CanUpdateBackend))
            return Task.FromResult(false);
        own.NextLookTime = Game.RealTime + LookInterval;
        IsDirty = false;
        return own.Saver.Save();
    }

    /// For a call after which the service may no longer take the document: no upload crosses it.
    public static Task BetweenSaves(Func<Task> work) => Own.Value.Saver?.Between(work) ?? work();

    /// Travels with the next upload, but is no reason for one.
    public static void SetLastSessionEnded() => Data.LastSessionEnded = OlvixApi.AssumedBackendTime.ToUnixTimestamp();

    public static long GetLastSessionEnded() => Data.LastSessionEnded;

    /// Changes the document and has it stored.
    protected static void Change(Action<T> change)
    {
        change(Data);
        MarkDirty();
    }

    static void MarkDirty() => SetDirtyState(true).Forget();

    static Task SaveNow() => SaveToBackend(true);

    static void Tick() => SaveToBackend(force: Game.RealTime >= Own.Value.NextLookTime).Forget();

    static void FocusChanged(bool focused)
    {
        if (!focused)
            SetLastSessionEnded();
        SaveNow().Forget();
    }

    static string Write()
    {
        Guard.CallAll(OnSendDataToBackend);
        return DocumentText.Write(Data);
    }

    static async Task Send(string player, string text, CancellationToken token)
    {
        // An answer of the service can change the key as well.
        if (player != PlayerID)
            throw new OperationCanceledException();
        var document = DocumentText.Sign(text, Data.LastSessionEnded, OlvixApi.InstallationID, OlvixApi.DeviceID);
        var reply = await OlvixApi.SendRequest(OlvixApi.BuildCustomSaveRequest<string>(document, Endpoint, player), token);
        if (reply.Success)
            return;
        if (reply.Code != PlayedElsewhere)
            throw new ServiceException($"The service refused it with code {reply.Code}.", reply.Code);
        Log.Warning("The journey goes on in another game. Nothing more is saved here.");
        Own.Value.GoesOnElsewhere = true;
        Own.Value.Saver!.Stop();
        throw new OperationCanceledException();
    }

    /// The service may have gone back to an older copy of its world, or another game has taken the journey, which the refusal of an upload tells.
    static async Task<bool> IsMissed(CancellationToken token)
    {
        if (Game.RealTime < Own.Value.SilentUntil)
            return false;
        var answer = Ask();
        if (await answer.Within(Patience) && await answer is { } isMissed)
            return isMissed;
        // Nothing speaks for a loss. But a service that has just come back takes its time, so it is asked again soon.
        Own.Value.NextLookTime = Game.RealTime + BackendUpdateMinInterval;
        Own.Value.SilentUntil = Game.RealTime + Silence;
        return false;

        async Task<bool?> Ask()
        {
            var question = Request<bool>.BuildBaseRequest("player-data-missed");
            question.Method = "GET";
            question.DataKey = OlvixApi.InstallationID;
            try
            {
                return await OlvixApi.SendRequest(question, token) is { Success: true, Data: true };
            }
            catch (ServiceException)
            {
                return null;
            }
        }
    }

    sealed class State
    {
        public T Blank { get; } = new();
        public T? Data { get; set; }
        public DocumentSaver? Saver { get; set; }
        public Action? Complete { get; set; }
        public bool IsDirty { get; set; }
        public bool GoesOnElsewhere { get; set; }
        public double NextSaveTime { get; set; }
        public double NextLookTime { get; set; } = Game.RealTime + LookInterval;
        public double SilentUntil { get; set; }
    }
}
