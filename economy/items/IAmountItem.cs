namespace Tallymar;

/// Something that is counted.
public interface IAmountItem
{
    int Amount { get; set; }
}
