namespace Vistrel;

/// A schedule that can be written wrongly, and knows it before anybody asks it for a time.
interface ICheckedSchedule
{
    /// Fails with what is wrong.
    void Check();
}
