namespace Wendlow;

/// A page of the home screen. While no part of it can be seen it is clear and takes no clicks, but is not switched off.
public abstract class BaseTabView : View
{
    bool _inView = true;

    protected BaseTabView() => Solid = true;

    protected override void Arranged()
    {
        var inView = Math.Abs(Box.Center.X) < Canvas.WindowWidth - 1;
        if (inView == _inView)
            return;
        _inView = inView;
        SetInView(inView);
    }

    protected virtual void SetInView(bool inView)
    {
        Alpha = inView ? 1 : 0;
        Touchable = inView;
        Interactive = inView;
    }
}
