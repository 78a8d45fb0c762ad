namespace LiveOps;

/// Where the player stands in one event. The members' names are stored.
public class EventUserData(long eventId = 0)
{
    const long Never = -1;

    [JsonProperty("id")] public long EventId { get; set; } = eventId;

    /// None before she has joined.
    public string? GroupId { get; set; }

    /// The event is over for her, while it goes on for the others. No event of the game sets these two so far.
    public bool IsCompleted { get; set; }
    public bool IsEnded { get; set; }

    public bool IsClaimed { get; set; }

    /// What the service has not taken yet.
    public int PendingScore { get; set; }
    public int PendingRound { get; set; }

    /// All that it has taken since she joined.
    public int SentScore { get; set; }
    public int SentRound { get; set; }

    /// Unix seconds.
    [JsonProperty("joinedTimestamp")] public long JoinedTimestamp { get; set; } = Never;

    public JObject? LocalExtraData { get; set; }

    [JsonIgnore] public bool HasPendingScore => PendingScore != 0 || PendingRound != 0;

    [JsonIgnore] public virtual bool IsJoined => JoinedTimestamp > 0 && !IsEnded;

    /// The last call that brought points to the service.
    internal Task Sending { get; set; } = Task.CompletedTask;

    public void SetHasJoined(string? joinedGroupId)
    {
        GroupId = joinedGroupId;
        JoinedTimestamp = OlvixApi.AssumedBackendTime.ToUnixTimestamp();
    }

    public void SetHasLeft()
    {
        GroupId = "";
        JoinedTimestamp = Never;
    }

    public void SetAsEnded()
    {
        IsEnded = true;
        SetHasLeft();
    }

    public void SetAsCompleted() => IsCompleted = true;

    public void ResetCompleted() => IsCompleted = false;

    public void SetHasClaimedEvent(bool claimed) => IsClaimed = claimed;

    public void SetPendingScore(int score, int round)
    {
        PendingScore = score;
        PendingRound = round;
    }

    public void AddPendingScore(int score, int round) => SetPendingScore(PendingScore + score, PendingRound + round);

    public void ResetPendingScore() => SetPendingScore(0, 0);

    /// The service has taken these points.
    internal void SetSent(int score, int rounds)
    {
        AddPendingScore(-score, -rounds);
        (SentScore, SentRound) = (SentScore + score, SentRound + rounds);
    }

    public T? GetExtraInfo<T>() => LocalExtraData == null ? default : LocalExtraData.ToObject<T>();

    /// Fails for what is no record.
    public void SetExtraInfo<T>(T data) => LocalExtraData = JObject.FromObject(data!);
}
