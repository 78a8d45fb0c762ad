/*
 * Builds one row for each listed setting: a switch that decides whether it is overridden, and a
 * control for the value. Both work on a single device preference, named by
 * `FirebaseManager.OverrideKey`: its presence is the override, its text the value.
 * `ConfigOverridables` has to be set before `Init`, which makes the rows that `CreateContent`
 * hands out.
 */
namespace Olvix;

/// The tab in which a developer tries other values for settings. They are kept on this machine, until she switches them off.
public sealed class FirebaseOverrideDevMenuTabController : DevMenuTabController
{
    const float TextSize = 25;

    readonly List<DevMenuItem> _devMenuItems = [];

    public enum RemoteConfigSettingType
    {
        Bool,
        String,
    }

    public IReadOnlyList<RemoteConfigOverridable> ConfigOverridables { get; set; } = [];

    /// A flag counts at once, and only while it is overridden. A text overrides by being typed, and counts from the next update on.
    public static DevMenuItem GetValueMenuItem(Action onUpdateOverrideAction, string key, RemoteConfigSettingType settingType, Action? refreshRow = null)
    {
        var preference = FirebaseManager.OverrideKey(key);
        return settingType == RemoteConfigSettingType.Bool
            ? new DevMenuToggleItem(SetFlag, () => Preferences.Device.Text(preference) == "true", key + " value")
            : new DevMenuInputItem(SetText, () => Preferences.Device.Text(preference) ?? "", () => TextSize);

        void SetFlag(bool on)
        {
            // Without an override the flag is not stored, since storing it would switch the
            // override on. The refresh below then puts the switch back to what the preference
            // says.
            if (Preferences.Device.Has(preference))
            {
                Preferences.Device.Set(preference, on ? "true" : "false");
                onUpdateOverrideAction();
            }
            refreshRow?.Invoke();
        }

        void SetText(string text)
        {
            Preferences.Device.Set(preference, text);
            refreshRow?.Invoke();
        }
    }

    public void Init(Action onUpdateOverrideAction)
    {
        _devMenuItems.Clear();
        foreach (var (key, settingType) in ConfigOverridables)
        {
            var row = new DevMenuLayoutItem(DevMenuLayoutItem.LayoutType.Horizontal);
            row.Items.Add(GetOverrideMenuItem(onUpdateOverrideAction, key, settingType, () => RefreshRow(row)));
            row.Items.Add(GetValueMenuItem(onUpdateOverrideAction, key, settingType, () => RefreshRow(row)));
            _devMenuItems.Add(row);
        }
    }

    /// <summary>
    /// The list itself, not a copy: empty until `Init`, and refilled by another `Init`.
    /// </summary>
    public override List<DevMenuItem> CreateContent() => _devMenuItems;

    static DevMenuToggleItem GetOverrideMenuItem(Action onUpdateOverrideAction, string key, RemoteConfigSettingType settingType, Action refreshRow)
    {
        var preference = FirebaseManager.OverrideKey(key);
        return new(on =>
        {
            // Removing the preference also forgets its value, so a flag that is switched on again
            // starts at "false". A text that was typed first has already made the preference and
            // is kept.
            if (!on)
                Preferences.Device.Remove(preference);
            else if (!Preferences.Device.Has(preference))
                Preferences.Device.Set(preference, settingType == RemoteConfigSettingType.Bool ? "false" : "");
            // Comes after the preference has changed, so that whoever reads the overrides here
            // finds the new state.
            onUpdateOverrideAction();
            refreshRow();
        }, () => Preferences.Device.Has(preference), "Override " + key);
    }

    /// Both halves of a row show the same preference.
    void RefreshRow(DevMenuLayoutItem row)
    {
        row.Items.ForEach(half => half.SetDirty(true));
        TabData?.Refresh();
    }
}

public sealed record RemoteConfigOverridable(string Name, FirebaseOverrideDevMenuTabController.RemoteConfigSettingType SettingType);
