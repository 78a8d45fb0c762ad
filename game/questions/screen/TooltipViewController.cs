namespace Wendlow;

/// Says a sentence in a toast beside a point of the screen. A timed one goes by itself. For a few words that rise and vanish there is `ToolTipManager`.
public sealed class TooltipViewController : ViewController
{
    TooltipToast? _tooltipView;

    public ViewLoader TooltipViewLoader { get; set; } = ViewLoader.Template(() => new TooltipToast { Layer = Layers.Toasts });

    /// Ends when the toast has come.
    public Task ShowTooltip(string text, Vector3 position, bool up, bool timed) => Show(toast => toast.Init(text, position, up, null, timed));

    public Task ShowTooltip(string text, Vector3 position, Picture icon, bool timed) => Show(toast => toast.Init(text, position, icon, timed));

    public void HideTooltip()
    {
        if (_tooltipView is { Shown: true })
            _tooltipView.Hide(default).Forget();
    }

    Task Show(Action<TooltipToast> init)
    {
        _tooltipView = TooltipViewLoader.GetView<TooltipToast>()!;
        init(_tooltipView);
        return _tooltipView.Show(default);
    }
}
