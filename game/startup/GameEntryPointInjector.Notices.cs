namespace Wendlow;

/// What may hold the start up until the player has read it.
partial class GameEntryPointInjector
{
    /// Set on this machine when the player has deleted her account.
    public const string AccountDeletedKey = "AccountDeleted";

    /// No new account is made before she wants one.
    async Task ConfirmDeletion()
    {
        if (Preferences.Device.Int(AccountDeletedKey) != 1)
            return;
        var notice = assets.Startup.AccountDeletedNotice;
        notice.Init(Terms.Get("AccountDeleted/Title"), Terms.Get("AccountDeleted/Message"), Terms.Get("AccountDeleted/Begin"), showCancelButton: false);
        while (!await _flowStack.Push(notice))
            await Game.NextFrame(Game.RunToken);
        Preferences.Device.Remove(AccountDeletedKey);
    }

    /// With an update that is forced this never ends: the question comes again.
    async Task OfferUpdate()
    {
        await Game.NextFrame(Game.RunToken);
        if (!FirebaseManager.HasRemoteConfigValue(UpdateGameFirebaseConfig.Key)
            || FirebaseManager.GetRemoteConfigValue<UpdateGameFirebaseConfig>(UpdateGameFirebaseConfig.Key) is not { } update || update.IsVersionValid())
            return;
        var dialog = assets.Startup.UpdateGameDialog;
        dialog.Init(Terms.Get("UpdateGame/UpdateTitle"), Terms.Get("UpdateGame/UpdateMessage"), Terms.Get("UpdateGame/UpdateYes"),
            Terms.Get("UpdateGame/UpdateNo"), showCancelButton: !update.Force, showCloseButton: true);
        do
        {
            var accepted = await _flowStack.Push(dialog);
            // Whoever closes the window has not asked for the store.
            Game.RunToken.ThrowIfCancellationRequested();
            if (accepted || update.Force)
                Desktop.Open(update.StoreUrl);
        }
        while (update.Force);
    }
}
