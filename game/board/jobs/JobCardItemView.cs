/*
 * Lays out a job's card, a rounded picture with the title under it, and renders it into a picture
 * of 566 by 764. `Init` fills in name and background from the job's visuals, so it has to run
 * before `Print`; visuals of another kind leave the card as it was.
 */
namespace Wendlow;

/// What is printed on the cards of a job.
public sealed class JobCardItemView : CardCameraView
{
    const int CardWidth = 566, CardHeight = 764;

    readonly Label _cardTitle = new() { Style = Fonts.Title.On(CardBacks.JobColor), Align = Align.Center, Wrap = true, MaxLines = 2 };
    readonly Image _background = new() { Solid = false, Fit = Fit.Cover };
    readonly ItemVisualsHandle _visualsHandle;

    public JobCardItemView(ItemVisualsHandle visualsHandle)
    {
        _visualsHandle = visualsHandle;
        Anchor = Anchor.Center;
        Size = new(CardWidth, CardHeight);
        Touchable = false;
        _cardTitle.Margins = new(50, 530, 50, 50);
        // The frame's lower margin, 764 - 510 = 254, ends the picture at 510, which leaves 20
        // above the title at 530.
        Children = [new RoundedImage { Margins = new(56, 56, 56, CardHeight - 510), CornerRadius = Radii.Card, Children = [_background] }, _cardTitle];
    }

    public void Init(IItemFactory jobItemConfig, BackgroundImageCache backgroundImageCache)
    {
        if (_visualsHandle.GetVisualConfig(jobItemConfig) is not JobItemVisuals job)
            return;
        _cardTitle.Text = job.SingularName;
        _background.Picture = backgroundImageCache.GetSprite(job.BackgroundURL);
    }

    /// Whoever asks for the picture owns it.
    public Picture Print()
    {
        // `Draw` paints by `Area`, which the layout settles.
        LayoutNow();
        return Picture.Drawn(CardWidth, CardHeight, DrawTo);
    }

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Box(Area, 0, CutoutBuilder.Paper);
        canvas.Box(SKRect.Inflate(Area, -28, -28), 62, CardBacks.JobColor);
    }
}
