namespace Wendlow;

/// What a pass gives of one kind over the whole season.
public sealed class PassInfoRewardItemView : EconomyItemView
{
    public static PassInfoRewardItemView Cell(ItemVisualsHandle visuals)
    {
        var cell = new RewardCell();
        return new() { VisualsHandle = visuals, IconImage = cell.IconImage, AmountText = cell.AmountText, FormatThousands = true, Children = [cell] };
    }
}
