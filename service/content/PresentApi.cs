namespace Wendlow.Server;

/// Gives out what may be had only once: the rewards of a code, and word of friends who have come. A claim number that was answered before
/// gets the same answer again, since the first may have been lost on its way.
sealed class PresentApi(GameContent content, Documents documents, TimeProvider clock)
{
    /// What was given to each player, under her id. It never leaves the service.
    public const string Collection = "presents";

    const string CodeUses = "code_uses";

    public Dictionary<string, Func<Form, Reply>> Endpoints => new()
    {
        ["get_code.php"] = form => new(Change(form.Text("i"), given => Redeem(given, Code.Plain(form.Text("c")), form.Claim)) ?? []),
        ["get_invitations.php"] = form => new(Change(form.Text("i"), given => TellFriends(given, form.Claim))),
    };

    /// Somebody has followed this player's invitation. Call it inside a transaction.
    public static void AddFriend(Documents documents, string player)
    {
        var given = Read(documents, player);
        given.Friends++;
        Write(documents, player, given);
    }

    static Given Read(Documents documents, string player) => documents.Get(Collection, player)?.Deserialize<Given>(Json.Plain) ?? new();

    static void Write(Documents documents, string player, Given given) =>
        documents.Put(Collection, player, (JsonObject)JsonSerializer.SerializeToNode(given, Json.Plain)!);

    static int TellFriends(Given given, string claim)
    {
        if (claim != "" && claim == given.FriendsClaim) return given.FriendsToldLast;
        given.FriendsClaim = claim;
        given.FriendsToldLast = given.Friends - given.FriendsTold;
        given.FriendsTold = given.Friends;
        return given.FriendsToldLast;
    }

    /// Made-up players get nothing: they could use up a code.
    T? Change<T>(string player, Func<Given, T> change) => documents.Together(() =>
    {
        if (documents.Get(Accounts.Players, player) == null) return default;
        var given = Read(documents, player);
        var answer = change(given);
        Write(documents, player, given);
        return answer;
    });

    IReadOnlyList<RewardLine> Redeem(Given given, string word, string claim)
    {
        if (content.Codes.FirstOrDefault(it => it.Word == word) is not { } code) return [];
        if (given.Codes.TryGetValue(word, out var first)) return claim != "" && claim == first ? code.Rewards : [];
        var uses = (int?)documents.Get(CodeUses, word)?["Uses"] ?? 0;
        if (uses >= code.Uses || clock.GetUtcNow() >= code.Expires) return [];
        documents.Put(CodeUses, word, new() { ["Uses"] = uses + 1 });
        given.Codes[word] = claim;
        return code.Rewards;
    }

    sealed class Given
    {
        /// The claim number under which each was redeemed.
        public Dictionary<string, string> Codes { get; set; } = [];

        public int Friends { get; set; }
        public int FriendsTold { get; set; }
        public int FriendsToldLast { get; set; }
        public string FriendsClaim { get; set; } = "";
    }
}
