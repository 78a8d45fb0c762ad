namespace Wendlow.Server;

/// Keeps what teams say. Like `Teams` it does not ask who is calling, and is changed inside a transaction.
sealed class Chat(Documents documents)
{
    public const string Collection = "chat";
    public const int MostAnswers = 5;

    const int Kept = 200, KeptOfOneMachine = 100;

    readonly Shelf<ChatMessage> _messages = new(documents, Collection);

    public event Action<Team, ChatMessage>? Posted;

    public ChatMessage? Get(string id) => _messages.Get(id);

    public void Save(ChatMessage message) => _messages.Put(message.Id, message);

    public void Delete(string id) => _messages.Delete(id);

    /// The newest first, without those that have expired.
    public List<ChatMessage> Page(string team, DateTimeOffset now, int skip = 0, int limit = 0) => _messages.Find(Unexpired(team, now, skip, limit));

    /// The same as these members get it: behind the newest come older rewards that wait for them.
    public List<JsonObject> Show(string team, IReadOnlySet<string> members, DateTimeOffset now, int skip, int limit)
    {
        var page = documents.Find(Unexpired(team, now, skip, limit));
        if (skip == 0 && page.Count == limit)
        {
            var rewards = NewestFirst(team);
            // Only the kinds of rewards have higher numbers.
            rewards.Exceeds("message_type", (long)ChatKind.Kicked);
            var shown = page.Select(it => it.Text("_id")).ToHashSet();
            page.AddRange(documents.Find(rewards).Where(it => !shown.Contains(it.Text("_id")) && ChatMessage.WaitsFor(it, members)));
        }
        return page.ConvertAll(ChatMessage.Shown.Pick);
    }

    /// The time may lie in the past. A reward is for those who are members now.
    public ChatMessage Post(Team team, string player, ChatKind kind, string text, DateTimeOffset at)
    {
        var earlier = _messages.Find(NewestFirst(team.Id));
        var message = new ChatMessage
        {
            Id = Accounts.NewId(),
            TeamId = team.Id,
            PlayerId = player,
            Player = ChatPlayer.Of(documents, player),
            Kind = kind,
            Text = text,
            Machine = documents.Get(Membership.Collection, player)?.Text("Machine"),
            Created = at.ToUnixTimeSeconds(),
            Expires = (at + LifeOf(kind))?.ToUnixTimeSeconds(),
            Number = earlier.Select(it => it.Number).DefaultIfEmpty().Max() + 1,
        };
        // Whoever talks without end sweeps away only what she has said herself.
        if (message.Machine != null)
            foreach (var own in earlier.Where(it => it.Machine == message.Machine && !it.IsReward).Skip(KeptOfOneMachine - 1))
                Delete(own.Id);
        if (message.IsReward)
            message.Collectables.AddRange(team.Players);
        // Chatter sweeps away no reward that somebody may still take.
        foreach (var old in earlier.GroupBy(it => it.IsReward && it.Collectables.Count > 0).SelectMany(it => it.Skip(Kept - 1)))
            Delete(old.Id);
        Save(message);
        Posted?.Invoke(team, message);
        return message;
    }

    /// Enters a mate among those who help with a request for dice.
    public bool Answer(ChatMessage request, string player, DateTimeOffset now)
    {
        if (request.Kind != ChatKind.Request || request.ShownUntil <= now.ToUnixTimeSeconds() || request.PlayerId == player)
            return false;
        if (request.Collectables.Count >= MostAnswers || request.Collectables.Contains(player))
            return false;
        request.Collectables.Add(player);
        Save(request);
        return true;
    }

    /// True once for each member.
    public bool Claim(ChatMessage reward, string player)
    {
        if (!reward.IsReward || !reward.Collectables.Remove(player))
            return false;
        Save(reward);
        return true;
    }

    public void Clear(string team) => _messages.DeleteAll("team_id", team);

    public void Forget(string player) => _messages.DeleteAll("player_id", player);

    static TimeSpan? LifeOf(ChatKind kind) => kind switch
    {
        ChatKind.Request => TimeSpan.FromDays(1),
        ChatKind.LeftTeam or ChatKind.JoinRequestDeclined or ChatKind.JoinRequestAccepted => TimeSpan.FromDays(3),
        _ => null,
    };

    static Search Unexpired(string team, DateTimeOffset now, int skip, int limit)
    {
        var search = NewestFirst(team, skip, limit);
        search.Exceeds(nameof(ChatMessage.ShownUntil), now.ToUnixTimeSeconds());
        return search;
    }

    static Search NewestFirst(string team, int skip = 0, int limit = 0)
    {
        var search = new Search(Collection) { Skip = skip, Limit = limit };
        search.Is("team_id", team);
        search.SortBy("created_at", descending: true);
        search.SortBy(nameof(ChatMessage.Number), descending: true);
        return search;
    }
}
