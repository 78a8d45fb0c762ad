/*
 * Names how a rank lies to hers; badge looks follow this order.
 */
namespace Wendlow;

public enum RankItemState
{
    Completed,
    Current,
    Locked,
}
