/*
 * Configures the frame meter and the quality node, and hands both to the developer tab that
 * controls them.
 */
namespace Wendlow;

partial class Assets
{
    public DeviceAssets Device => field ??= new(_catalogue);
}

/// What fits the game to the machine on which it runs.
public sealed class DeviceAssets(Catalogue assets)
{
    public FPSDisplay FPSDisplay => assets.Get<FPSDisplay>(it => it.ShowFPS = false);

    /// <summary>
    /// SetQuality returns early without a DepthOfField, leaving even the render scale unset, so one
    /// is supplied here.
    /// </summary>
    public AutomaticQualityController Quality => assets.Get<AutomaticQualityController>(it => it.VolumeProfile = new() { DepthOfField = new() });

    public DeviceDevMenuTab DevDeviceMenu => assets.Get<DeviceDevMenuTab>(it =>
    {
        it.Name = "Device";
        it.Icon = Picture.Shipped("battery");
        it.FPSDisplay = FPSDisplay;
        it.Quality = Quality;
    });
}
