/*
 * Shows a team's page with its chat, the page for players who have no teams yet, and the popup of
 * dice received from mates. Line makes one chat message from a few values, and Page begins a game,
 * builds the team's page and gives the messages to the chat once it is shown. Gifts fills the
 * popup from a list of givers. OnTable puts a screen into the teams' tab.
 */
using LiveOps;
using Wendlow;
using Wendlow.Content;
using static LiveOps.TeamChatMessageType;

namespace Gallery.Samples;

/// The teams' page with its chat, and the dice that mates have sent.
static class TeamChatSamples
{
    /// <summary>
    /// Written from the oldest line to the newest; Page turns them round. A null name makes the
    /// player herself the sender, and a team reward carries its items as JSON in the text.
    /// </summary>
    public static Node2D Chat() => Page(
    [
        Line(Message, "Tomás", "Finally in Rome! Who needs shields?"),
        Line(JoinedTeam, "Zoë"),
        Line(Message, "Zoë", "Hi everyone! Is the flag game tonight or tomorrow? I want to practise first."),
        Line(Message, null, "Tonight at eight"),
        Line(Request, "Rosalind", helpers: ["a", "b", "c"]),
        Line(TeamReward, "Kwame", """[{"ItemTypeName":"Cash","Amount":200},{"ItemTypeName":"Dice","Amount":5}]""", [OlvixApi.PlayerID]),
        Line(Request, null, helpers: ["a"]),
        Line(Message, null, "Thank you, Kwame!"),
    ]);

    /// <summary>
    /// Hard cases for the layout: a very long name, 150 wide letters without a space, markup and
    /// format braces in a name and a message, several scripts and emoji, and a request with seven
    /// helpers, the player among them.
    /// </summary>
    public static Node2D ChatOfRascals() => Page(
    [
        Line(Message, "Maximiliana Featherstonehaugh", new string('W', 150)),
        Line(Message, "<size=900%>{0}", "<color=#ff0000>red</color> {1} 你好 مرحبا 🎲 🫠"),
        Line(Kicked, "Maximiliana Featherstonehaugh", "Wolfgang Amadeus Wunderlich"),
        Line(Request, "Łucja", helpers: ["a", "b", "c", "d", "e", "f", OlvixApi.PlayerID]),
        Line(TeamReward, "Maximiliana Featherstonehaugh", """[{"ItemTypeName":"Unicorn","Amount":1},{"ItemTypeName":"Dice","Amount":5}]"""),
    ]);

    public static Node2D ChatEmpty() => Page([]);

    /// <summary>
    /// The text from Terms has the marker [0], which is replaced here by hand.
    /// </summary>
    public static Node2D TeamsLocked() => OnTable(new TeamsLockedView { UnlockText = { Text = Terms.Get("Teams/TeamsUnlockLevel").Replace("[0]", "220") } });

    public static Node2D ReceivedDice() => Gifts("Tomás", "Zoë", "Maximiliana Featherstonehaugh", "Kwame", "Rosalind", "Łucja");

    public static Node2D ReceivedNoDice() => Gifts();

    /// <summary>
    /// The Id is made of type, name and text, so two lines alike in all three would share one. The
    /// avatar comes from lengths, which keeps it the same in each run: a name of 8 letters without
    /// text gives "8;0", and a null name with 16 letters of text gives ";2".
    /// </summary>
    static TeamChatMessage Line(TeamChatMessageType type, string? name, string text = "", List<string>? helpers = null) => new()
    {
        Id = $"{type} {name} {text}",
        SenderId = name ?? OlvixApi.PlayerID,
        Player = new()
        {
            PlayerId = name,
            Name = name,
            Avatar = $"{name?.Length};{text.Length % 7}",
            PurchasedPassExpiresAt = name == "Kwame"
            ? int.MaxValue
            : 0
        },
        MessageType = type,
        Message = text,
        ContributedIds = helpers,
        Created = OlvixApi.AssumedBackendTime.AddMinutes(-12).ToUnixTimestamp(),
    };

    static Assets Begin()
    {
        var assets = new Assets();
        Journey.Begin(GameContent.Shipped.Cities[0], assets: assets);
        return assets;
    }

    static TeamsTabView OnTable(Node2D screen)
    {
        var tab = new TeamsTabView();
        tab.Page.Add(screen);
        return tab;
    }

    static TeamsTabView Page(TeamChatMessage[] oldestFirst)
    {
        var assets = Begin();
        var team = new WendlowTeamData { Name = "The Night Owls", Members = 27, Score = 48_210, Admins = ["Tomás", "Rosalind"] };
        var screen = new ActiveTeamView { BackButton = { Active = false } };
        var chat = screen.Page.Add(new TeamChatView(assets.Items.ContentVisuals));
        // The badges are loaded before ShowTeam, which draws the team.
        TeamBadges.Load();
        screen.ShowTeam(team, 30);
        screen.TabBarStateChanger.SetState(ActiveTeamView.ActiveTeamTabs.Chat);
        chat.Init(assets.Teams.DiceRequest, Wallet.Economy);
        // The messages go in newest first, and only when the chat is on the screen.
        chat.Add(new OnShown(() => chat.UpdateMessages(oldestFirst.Reverse(), team)));
        return OnTable(screen);
    }

    /// <summary>
    /// Each giver counts for one die: six names make 6, and no names make 0. The text for no gifts
    /// is set either way, and the view is left to decide whether to show it.
    /// </summary>
    static CollectReceivedDicePopupView Gifts(params string[] givers)
    {
        var items = Begin().Items;
        var view = new CollectReceivedDicePopupView(items.RowVisuals) { NoReceivedText = { Text = Terms.Get("Chat/NoGifts") } };
        view.Init(givers.Select(name => new ReceivedItem { PlayerName = name }));
        view.RefreshDiceToReceive(items.Dice.Create(givers.Length));
        return view;
    }
}
