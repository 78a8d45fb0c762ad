/*
 * Hands out what raids need, wired to the board, the profile screen, the cash item and each other.
 * The properties name a type to the catalogue and, where there is something to wire, pass a
 * callback that sets the collaborators from `all` or from a neighbour. The attack screen takes its
 * list of other opponents and its notice from here, and neither refers back to it.
 */
namespace Wendlow;

partial class Assets
{
    public RaidAssets Raids => field ??= new(_catalogue, this);
}

/// The reports of raids on the player, and her own raids.
public sealed class RaidAssets(Catalogue assets, Assets all)
{
    public BoardReportViewController BoardReportScreen => assets.Get<BoardReportViewController>(it =>
    {
        it.BoardViewController = all.Board.Controller;
        it.ProfilePopupViewController = all.Profile.ProfileScreen;
    });

    public AttackOpponentViewController AttackScreen => assets.Get<AttackOpponentViewController>(it =>
    {
        // `Init` of the attack controller reads both cash amounts from this board's current city,
        // so the board must be set before a raid begins.
        it.BoardViewController = all.Board.Controller;
        it.CashItemConfig = all.Items.Cash;
        it.RewardVisualsHandle = all.Items.CollectVisuals;
        it.ChangeOpponentViewController = ChangeOpponentScreen;
        it.Notice = RaidNotice;
        // For a message to the raided player, in the language that her document names. The game's own service delivers none.
        it.LocalizedAttackPushTexts =
        [
            new("English", "[0] has raided your city!"),
            new("Swedish", "[0] har plundrat din stad!"),
            new("Danish", "[0] har plyndret din by!"),
            new("Norwegian", "[0] har plyndret byen din!"),
            new("German", "[0] hat deine Stadt überfallen!"),
        ];
        // English leads both lists because `InHerLanguage` falls back to the first entry when none
        // names the opponent's language.
        it.LocalizedSavedPushTexts =
        [
            new("English", "Your shield has stopped [0]."),
            new("Swedish", "Din sköld stoppade [0]."),
            new("Danish", "Dit skjold stoppede [0]."),
            new("Norwegian", "Skjoldet ditt stoppet [0]."),
            new("German", "Dein Schild hat [0] aufgehalten."),
        ];
    });

    public ChangeOpponentViewController ChangeOpponentScreen =>
        assets.Get<ChangeOpponentViewController>(it => it.ProfilePopupViewController = all.Profile.ProfileScreen);
    public ConfirmViewController RaidNotice => assets.Get<ConfirmViewController>();

    public DevDoor RaidReportDoor => assets.Get<DevDoor>(it => it.To("Raid report", async stack =>
    {
        var teams = await WendlowManager.TeamsManager.GetTeams();
        foreach (var (index, raider) in (teams.FirstOrDefault()?.Players ?? []).Take(3).Index())
        {
            WendlowUserDataManager.AddRevengeUser(raider);
            // Index 0, 1 and 2 give a raid from now, a blocked one from an hour ago and a raid
            // from two hours ago. Without a team the loop adds nothing, and the popup is still
            // asked for.
            WendlowUserDataManager.AddBoardReport(index == 1 ? WendlowBoardReportType.Saved : WendlowBoardReportType.Attacked,
                new WendlowAttackData { AttackerId = raider }, OlvixApi.AssumedBackendTime.AddHours(-index).ToUnixTimestamp());
        }
        await AutoPopupManager.Instance.ShowRaids(stack);
    }));
}
