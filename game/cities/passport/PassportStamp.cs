namespace Wendlow;

/// How a picture comes into the passport.
static class PassportStamp
{
    public static void Lock(Image icon) => icon.Alpha = 0;

    public static Task Unlock(Image icon)
    {
        icon.Scale = new(1.35f);
        icon.FadeTo(1, 0.1f);
        return icon.ScaleTo(1, 0.3f, Ease.OutBack).Ended;
    }

    public static void Set(this BoolStateChanger look, bool state, bool animate, Node runner) => look.SetStateAnimated(state, animate ? runner : null);
}
