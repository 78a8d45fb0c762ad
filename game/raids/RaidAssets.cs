namespace Wendlow;

partial class Assets
{
    public RaidAssets Raids => field ??= new(_all, this);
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
        it.BoardViewController = all.Board.Controller;
        it.CashItemConfig = all.Items.Cash;
        it.RewardVisualsHandle = all.Items.CollectVisuals;
        it.ChangeOpponentViewController = ChangeOpponentScreen;
        it.Notice = RaidNotice;
        it.LocalizedAttackPushTexts =
        [
            new("en", "[0] has raided your city!"),
            new("sv", "[0] har plundrat din stad!"),
            new("da", "[0] har plyndret din by!"),
            new("no", "[0] har plyndret byen din!"),
            new("de", "[0] hat deine Stadt überfallen!"),
        ];
        it.LocalizedSavedPushTexts =
        [
            new("en", "Your shield has stopped [0]."),
            new("sv", "Din sköld stoppade [0]."),
            new("da", "Dit skjold stoppede [0]."),
            new("no", "Skjoldet ditt stoppet [0]."),
            new("de", "Dein Schild hat [0] aufgehalten."),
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
            WendlowUserDataManager.AddBoardReport(index == 1 ? WendlowBoardReportType.Saved : WendlowBoardReportType.Attacked,
                new WendlowAttackData { AttackerId = raider }, OlvixApi.AssumedBackendTime.AddHours(-index).ToUnixTimestamp());
        }
        await AutoPopupManager.Instance.ShowRaids(stack);
    }));
}
