/*
 * Gives an item the number by which lists find its view.
 */
namespace Vistrel;

public interface IIdentifiableItem
{
    int ID { get; }

    void SetID(int id);
}
