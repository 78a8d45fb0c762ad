/*
 * Plays the team chat through its page, with Ada as founder and, in several tests, Ben as her
 * mate, and compares what the page shows with what the player owns afterwards. A test founds the
 * team with AdaFounds and keeps the returned id where a second player has to join or the server's
 * records are changed. Play switches the player, so what one of them posts is checked from the
 * other's side. Changes written through Store happen behind the open page, so NextRefresh has to
 * follow before the page is asked about them.
 */
using LiveOps;
using Wendlow;

namespace Tests.Teamwork;

public sealed class TeamChatTests : TeamPage
{
    /// <summary>
    /// Single is used at both levels, so this works only while exactly one living request with
    /// exactly one badge is in the chat, and throws otherwise.
    /// </summary>
    static string GiftBadge => Chat.FindAll<ChatRequestItemView>().Single(it => it.Alive).FindAll<WendlowNotificationItem>().Single().Text;

    [Fact]
    public void They_read_each_other_and_a_die_that_was_asked_for_is_collected_once()
    {
        var id = AdaFounds(open: true);
        OpenChat();
        Say("Anybody there?");
        Player.Tap(Chat.RequestButton);
        Settle();
        // Asking has used up her DiceRequest and switched the button off, so she cannot ask twice
        // in a row.
        Assert.Equal((0, false), (Owned("DiceRequest"), Chat.RequestButton.Enabled));

        Play("Ben");
        Do(() => Teams.JoinTeam(id));
        OpenChat();
        Player.WaitFor("Anybody there?");
        Tap("Send dice");
        Player.WaitFor("1/5");
        Assert.True(Player.Sees("Sent"));
        Say("Here you are");

        Play("Ada");
        // Ada is still on the home screen here, so Ben's message has to be announced outside the
        // chat before she opens the page.
        Loop.StepUntil(() => HomeScreen.TeamChat.PendingMessage);
        OpenPage();
        // The order is that of posting, and the type names depend on the reader: Ada's own two
        // entries carry My, while Ben's line is a plain Message.
        Assert.Equal(["MyMessage", "MyRequest", "JoinedTeam", "Message"], Shown.Select(it => it.TypeName));
        Loop.StepUntil(() => GiftBadge == "1");
        var dice = Owned("Dice");
        Tap("Gifts");
        Tap("Collect all");
        Assert.Equal(dice + 1, Owned("Dice"));
        Player.Wait(3);
        Tap("To the chat");
        // The short limit asks for the badge to clear soon after she returns to the chat. The
        // second visit to the gifts then has to leave the dice at dice + 1.
        Loop.StepUntil(() => GiftBadge == "", limit: 1);
        Tap("Gifts");
        Player.WaitFor("To the chat");
        Assert.Equal(dice + 1, Owned("Dice"));
    }

    [Fact]
    public void A_mate_who_joins_and_takes_another_name_is_known_at_once_to_who_reads_the_chat()
    {
        var id = AdaFounds(open: true);
        // Ben plays once so that PlayerIds has an entry for him. He joins later in the server's
        // records, while Ada's chat stays open.
        Play("Ben");
        Play("Ada");
        OpenChat();
        Player.WaitFor(text => text.StartsWith("1 of 30 members"));
        Store(documents =>
        {
            var teams = new Wendlow.Server.Teams(documents);
            // Admitting and posting the JoinedTeam line are two separate writes, and the test
            // makes both to stand for a complete join.
            Assert.True(teams.Admit(teams.Get(id)!, PlayerIds["Ben"]));
            new Wendlow.Server.Chat(documents).Post(teams.Get(id)!, PlayerIds["Ben"], Wendlow.Server.ChatKind.JoinedTeam, "", DateTimeOffset.UtcNow);
        });
        NextRefresh();
        Player.WaitFor(text => text.StartsWith("2 of 30 members"));
        // When the page opens again it learns his old name.
        TapTab(2);
        TapTab(3);
        Store(documents =>
        {
            var ben = documents.Get(Wendlow.Server.Accounts.Players, PlayerIds["Ben"])!;
            ben["Username"] = "Benjamin";
            documents.Put(Wendlow.Server.Accounts.Players, PlayerIds["Ben"], ben);
            var team = new Wendlow.Server.Teams(documents).Get(id)!;
            new Wendlow.Server.Chat(documents).Post(team, PlayerIds["Ben"], Wendlow.Server.ChatKind.Message, "Hello!", DateTimeOffset.UtcNow);
        });
        NextRefresh();
        // The newest message has to bring the new name with it, although the page already knew
        // this player as Ben.
        Assert.Equal("Benjamin", Shown[^1].Player!.Name);
    }

    [Fact]
    public void A_shared_reward_is_paid_once()
    {
        var id = AdaFounds(open: true);
        Play("Ben");
        Do(() => Teams.JoinTeam(id));
        // Ben sends the reward, so Ada is the one who claims it.
        Do(() => Teams.SendTeamReward("""[{"ItemTypeName":"Cash","Amount":23},{"ItemTypeName":"Dice","Amount":2}]"""));
        Play("Ada");
        OpenChat();
        TapTab(2);
        // Cash comes at the scale of her own city: 23 times 1.5, without the half.
        Wallet.Economy.SetItemScale("Cash", 1.5f);
        TapTab(3);
        var before = (Cash: Owned("Cash"), Dice: Owned("Dice"));
        Tap("Claim");
        NextRefresh();
        Tap("Claimed");
        // Counted after the second tap on the button, which by then reads Claimed and must add
        // nothing. Cash grows by 34, while the dice are not scaled and grow by exactly 2.
        Assert.Equal((before.Cash + 34, before.Dice + 2), (Owned("Cash"), Owned("Dice")));
    }

    [Fact]
    public void Enter_sends_and_keeps_the_keys_and_Escape_leaves_the_field_before_the_page()
    {
        AdaFounds(open: true);
        OpenChat();
        // A text of blanks alone must not be posted, which the empty list then shows.
        Say("   ");
        Assert.Empty(Shown);
        Player.Type("One");
        Player.Strike(Key.Enter);
        Settle();
        // No tap on the field comes before this, so the letters arrive only if Enter left the keys
        // with it. Of the 200 typed the field takes 150.
        Player.Type(new string('x', 200));
        Assert.Equal(("One", 150), (Shown.Single().Message, Chat.Input.Text.Length));

        Player.Strike(Key.Escape);
        Settle();
        // The first Escape takes only the focus and leaves the chat open; the second one leads
        // back to the home screen.
        Assert.True(Chat.Shown && !Chat.Input.HasFocus);
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
    }

    [Fact]
    public void While_the_service_fails_she_keeps_team_text_and_price_and_then_the_chat_goes_on()
    {
        AdaFounds(open: true);
        OpenChat();
        ExpectError("");
        WaitFor(world => world.Stop());
        NextRefresh();
        Say("Still there?");
        Player.Wait(5);
        Player.Tap(Chat.RequestButton);
        NextRefresh();
        // The unsent text waits in the field, the DiceRequest is still there, and a refresh that
        // failed is not mistaken for having lost the team.
        Assert.Equal((true, "Still there?", 1), (Teams.InTeam, Chat.Input.Text, Owned("DiceRequest")));

        WaitFor(world => world.Run());
        // Sent through Teams and not through the field, so seeing it proves that the open chat
        // reads new messages again after the outage.
        Do(() => Teams.SendMessage(Teams.TeamId, new() { MessageType = TeamChatMessageType.Message, Message = "Back" }));
        Player.WaitFor("Back");
    }

    [Fact]
    public void The_leader_removes_a_message_and_its_writer_who_then_has_no_team()
    {
        var id = AdaFounds(open: true);
        Play("Ben");
        Do(() => Teams.JoinTeam(id));
        OpenChat();
        Say("Buy my hats");
        Say("Cheap hats");
        Tap("Cheap hats");
        // Ben may delete what he wrote himself, but is not offered to remove anybody.
        Assert.Equal((true, false), (Player.Sees("Delete message"), Player.Sees("Remove player")));

        Play("Ada");
        OpenChat();
        Tap("Cheap hats");
        Tap("Delete message");
        Assert.DoesNotContain(Shown, it => it.Message == "Cheap hats");
        // The other message was left standing for this step, because the writer is removed by way
        // of something he wrote. The typed word becomes the reason in the team's log.
        Tap("Buy my hats");
        Tap("Remove player");
        Player.Type("Hats");
        Player.Strike(Key.Enter);
        Player.WaitFor("Ben was removed by Ada.");
        Settle();
        Assert.Contains("🔴 Ben was removed: Hats", Do(() => Teams.GetTeam(id))!.TeamLogEntries.Select(it => it.GetMessage()));
        Play("Ben");
        AssertOutOf(id);
    }

    /// <summary>
    /// The first list holds an unknown item, a negative amount and a null, so nothing is left to
    /// claim. In the second the four dice remain beside the unknown item, and the third is no JSON
    /// at all.
    /// </summary>
    [Theory]
    [InlineData("""[{"ItemTypeName":"Unicorn","Amount":3},{"ItemTypeName":"Dice","Amount":-4},null]""", false)]
    [InlineData("""[{"ItemTypeName":"Unicorn","Amount":3},{"ItemTypeName":"Dice","Amount":4}]""", true)]
    [InlineData("{not a list", false)]
    public void What_others_write_is_plain_text_and_pays_only_what_is_known(string reward, bool claimable)
    {
        AdaFounds(open: true);
        OpenChat();
        ExpectError("No reward data");
        var mate = new TeamChatPlayer { PlayerId = "x", Name = "<b>{0}{1", Avatar = "99;-1" };
        TeamChatMessage From(TeamChatMessageType type, string text) =>
            new() { Id = $"{type}", SenderId = "x", Player = mate, MessageType = type, Message = text, ContributedIds = [OlvixApi.PlayerID] };
        // Handed straight to the chat without the service, so that texts and types can be given
        // that the game's own buttons would not produce.
        Chat.UpdateMessages(
        [
            From(TeamChatMessageType.Message, "<size=900%>{2} 你好"), From(TeamChatMessageType.TeamReward, reward),
            From(TeamChatMessageType.Kicked, "{0}"), From((TeamChatMessageType)99, "From a newer game"),
        ], Teams.MyTeam!);
        Player.WaitFor("<size=900%>{2} 你好");
        Assert.True(Player.Sees("<b>{0}{1 was removed by {0}."));
        // Four messages go in and three are shown: the one of type 99 is left out instead of
        // breaking the list.
        Assert.Equal((3, claimable), (Shown.Count, Chat.Find<ChatTeamRewardMessageItemView>()!.CanClaim));
    }
}
