namespace Wendlow.Server;

/// Gives out what may be had only once. A claim number that was answered before gets the same answer again, since the first may have been lost.
sealed class PresentApi(Accounts accounts, GameContent content, Documents documents, TimeProvider clock)
{
    /// What was given to each player, under her id. It never leaves the service.
    public const string Collection = "presents";

    const string CodeUses = "code_uses";

    const int LongestClaim = 64;

    /// This player has shared an invitation. Friends can only follow one that was sent.
    public event Action<string>? Shared;

    public Dictionary<string, Endpoint> Endpoints => new()
    {
        ["POST get_code.php"] = new(call => Change(call, (given, claim) => Redeem(given, Code.Plain(call.Text("c") ?? ""), claim)), Writes: true),
        ["POST get_invitations.php"] = new(call => Change(call, TellFriends), Writes: true),
        ["POST share-invitation"] = new(Share, Writes: true),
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
        if (claim != "" && claim == given.FriendsClaim)
            return given.FriendsToldLast;
        given.FriendsClaim = claim;
        given.FriendsToldLast = given.Friends - given.FriendsTold;
        given.FriendsTold = given.Friends;
        return given.FriendsToldLast;
    }

    Reply Change<T>(Call call, Func<Given, string, T> change)
    {
        accounts.Own(call, call.Key);
        var given = Read(documents, call.Key);
        var answer = change(given, Texts.Clean(call.Text("claim") ?? "", LongestClaim));
        Write(documents, call.Key, given);
        return new(answer);
    }

    Reply Share(Call call)
    {
        accounts.Own(call, call.Key);
        Shared?.Invoke(call.Key);
        return new(null);
    }

    IReadOnlyList<RewardLine> Redeem(Given given, string word, string claim)
    {
        if (content.Codes.FirstOrDefault(it => it.Word == word) is not { } code)
            return [];
        if (given.Codes.TryGetValue(word, out var first))
            return claim != "" && claim == first ? code.Rewards : [];
        var uses = (int?)documents.Get(CodeUses, word)?["Uses"] ?? 0;
        if (uses >= code.Uses || clock.GetUtcNow() >= code.Expires)
            return [];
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
