namespace Wendlow;

/// One number on a profile.
public interface IProfileStats
{
    string GetAmount(WendlowProfileUserData? user);

    /// 0 to 1.
    float GetProgress(WendlowProfileUserData? user);

    /// What it is called.
    string GetText(WendlowProfileUserData? user);

    int GetProgressPercent(WendlowProfileUserData? user);
}
