namespace Wendlow;

/// Another player, as rows of lists show her.
public static class PlayerLooks
{
    /// Golden while she has a pass. The row may have shown somebody else before.
    public static void ShowName(this Label label, WendlowUserData? player)
    {
        label.ResetGold();
        label.Text = player?.Username ?? Terms.Get("Unknown");
        if (player?.PurchasedPassExpiresAt > OlvixApi.AssumedBackendTime.ToUnixTimestamp())
            label.MakeGolden();
    }

    /// Who has chosen no look has the first one.
    public static void ShowFace(this ProfileIconItemView icon, WendlowUserData? player) =>
        icon.Setup(player?.UserProfileData ?? new(), isLocalUser: false, player?.CountryCode ?? "");

    /// The souvenir shows its colours whether the viewer has it or not. One that this game does not know is left out.
    public static void ShowSouvenir(this SouvenirItemView slot, string? typeName)
    {
        var souvenir = string.IsNullOrEmpty(typeName) ? null : typeName.GetItemFactory() as SouvenirItemConfig;
        slot.Active = souvenir != null;
        if (souvenir == null || slot.Config?.TypeName == souvenir.TypeName)
            return;
        slot.Init(souvenir, preAdded: false);
        slot.ForceUnlock();
        slot.LoadImage(default).Forget();
    }
}
