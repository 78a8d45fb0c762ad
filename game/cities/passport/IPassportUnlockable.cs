namespace Wendlow;

/// Something in the passport that can be shown as missing, and then be stamped in.
public interface IPassportUnlockable
{
    void SetLocked();
    Task AnimateUnlock();
}
