using System.Diagnostics.CodeAnalysis;

namespace Olvix;

/// Owns the player's document. The whole game reads it and changes it in place; it is loaded at the start, and what changes reaches the
/// service by itself.
public abstract partial class UserDataManager<T> where T : BaseUserData, new()
{
    static readonly PerRun<State> Own = new(() => new());

    /// Until there is a document this is an empty one, and what is written into it is lost.
    public static T Data => Own.Value.Data;

    public static bool HasData => Own.Value.Saver != null;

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
        get => OlvixApi.PlayerID;
        set
        {
            Own.Value.Saver?.Stop();
            OlvixApi.PlayerID = value;
        }
    }

    /// Fails when the service has no document for this player.
    public static async Task Init()
    {
        var player = OlvixApi.PlayerID;
        var reply = await OlvixApi.SendRequest(new Request<T>("player-data") { DataKey = player, Insist = true });
        if (reply is not { Success: true, Data: { } document })
            throw new ServiceException($"The player's document cannot be loaded: refusal {reply.Code}.");
        var own = Own.Value;
        own.Saver?.Stop();
        own.Data = document;
        own.Saver = new(Write, (text, token) => Send(player, text, token));
        App.Focus -= FocusChanged;
        App.Focus += FocusChanged;
        App.Quitting -= Save;
        App.Quitting += Save;
    }

    /// Something has changed: it is stored within ten seconds.
    public static void SetDirty() => Own.Value.Saver?.Changed();

    /// Stores what has changed at once. True when the service has everything.
    public static Task<bool> Save() => Own.Value.Saver?.Save() ?? Task.FromResult(false);

    /// A new week or month begins with a score of 0.
    public static void RefreshPeriods()
    {
        var now = OlvixApi.AssumedBackendTime;
        if (Data.WeeklyPeriod != now.GetWeekPeriodInt())
        {
            Data.WeeklyPeriod = now.GetWeekPeriodInt();
            Data.WeeklyScore = 0;
        }
        if (Data.MonthlyPeriod != now.GetMonthPeriodInt())
        {
            Data.MonthlyPeriod = now.GetMonthPeriodInt();
            Data.MonthlyScore = 0;
        }
        SetDirty();
    }

    /// Changes the document and has it stored.
    protected static void Change(Action<T> change)
    {
        change(Data);
        SetDirty();
    }

    static void FocusChanged(bool focused)
    {
        if (focused)
            return;
        Data.LastSessionEnded = OlvixApi.AssumedBackendTime.ToUnixTimestamp();
        Save().Forget();
    }

    static string Write()
    {
        Guard.Call(Own.Value.Complete ?? (() => { }));
        return DocumentText.Write(Data);
    }

    static async Task<bool> Send(string player, string text, CancellationToken token)
    {
        var document = DocumentText.WithSessionEnd(text, Data.LastSessionEnded);
        return (await OlvixApi.SendRequest(new Request<JToken>("player-data", document) { DataKey = player }, token)).Success;
    }

    sealed class State
    {
        public T Data { get; set; } = new();
        public DocumentSaver? Saver { get; set; }
        public Action? Complete { get; set; }
    }
}
