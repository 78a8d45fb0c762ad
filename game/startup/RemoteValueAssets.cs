/*
 * Builds the developer tab for overriding remote settings, with one entry for each setting
 * declared in `all.Content.Settings`, typed by the JSON value that the setting is declared with.
 */
using static Olvix.FirebaseOverrideDevMenuTabController;

namespace Wendlow;

partial class Assets
{
    public RemoteValueAssets Remote => field ??= new(_catalogue, this);
}

/// What a developer has of the remote values.
public sealed class RemoteValueAssets(Catalogue assets, Assets all)
{
    /// Offers every declared setting, the flags first.
    public FirebaseOverrideDevMenuTabController FirebaseOverrideDevMenu => assets.Get<FirebaseOverrideDevMenuTabController>(it =>
    {
        it.Name = "Remote";
        it.Icon = Icons.Repair;
        // Sorts by the enum value of the type, then by name without regard to case.
        it.ConfigOverridables =
        [
            .. all.Content.Settings
                .Select(setting => new RemoteConfigOverridable(setting.Key, TypeOf(setting.Value)))
                .OrderBy(setting => setting.SettingType)
                .ThenBy(setting => setting.Name, StringComparer.OrdinalIgnoreCase),
        ];
    });

    /// <summary>
    /// Only a JSON boolean becomes a flag; a declared 5 or an object is offered as text.
    /// </summary>
    static RemoteConfigSettingType TypeOf(JToken value) => value.Type == JTokenType.Boolean ? RemoteConfigSettingType.Bool : RemoteConfigSettingType.String;
}
