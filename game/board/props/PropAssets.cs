/*
 * Gives access to what drops on tiles, and offers doors that play the lawn's animations on the
 * current board.
 */
namespace Wendlow;

partial class Assets
{
    public PropAssets Props => field ??= new(_catalogue, this);
}

/// What can be put on the tiles, and ways to see the things on the lawn move.
public sealed class PropAssets(Catalogue assets, Assets all)
{
    public TileDropItemConfig JobToken => all.Items.Item<TileDropItemConfig>();
    public TileDropTransactor TileDrops => assets.Get<TileDropTransactor>(it => it.SaveDataPageName = "tile_drops");

    public DevDoor BriefcaseDoor => assets.Get<DevDoor>(it => it.To("Briefcase", async _ =>
    {
        var briefcase = Board.BoardGame.BriefcaseAnimated;
        // The steps wait for one another because opening, closing and letting in a star turn the
        // same lid; the second after `PlayClose` outlasts its 0.4 s.
        await Board.DoBriefcaseUnlock();
        await briefcase.PlayChestOpen();
        await Game.Seconds(1, Game.RunToken);
        briefcase.PlayClose();
        await Game.Seconds(1, Game.RunToken);
        briefcase.LetInTile();
    }));

    public DevDoor WheelDoor => assets.Get<DevDoor>(it => it.To("Wheel on the lawn", _ =>
    {
        var wheel = Board.BoardGame.SpinWheelItem;
        // The node itself must be active first, as `PlayRevealAnim` plays only while the wheel is
        // shown. `SetActive` shows it even if it is not owned, until the next `Refresh`.
        wheel.Active = true;
        wheel.SetActive(true);
        wheel.PlayRevealAnim();
        return Task.CompletedTask;
    }));

    public DevDoor JobTokenDoor => assets.Get<DevDoor>(it => it.To("Job tokens", _ =>
    {
        var tokens = (TileDropItem)JobToken.Create(3);
        // In a city without job items this is null.
        tokens.ConnectedItem = Board.CurrentCityConfig.JobItemConfigs.FirstOrDefault()?.TypeName;
        return Board.BoardGame.SpawnItemOnBoard(tokens);
    }));

    BoardViewController Board => all.Board.Controller;
}
