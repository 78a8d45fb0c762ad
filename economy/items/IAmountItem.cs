namespace Tallymar;

public interface IAmountItem
{
    int Amount { get; set; }
}
