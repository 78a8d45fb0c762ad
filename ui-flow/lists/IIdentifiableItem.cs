namespace Vistrel;

/// An item that can be found again by its number.
public interface IIdentifiableItem
{
    int ID { get; }

    void SetID(int id);
}
