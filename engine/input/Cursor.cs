/*
 * Pointer shapes that `Pointing` chooses by the nodes under the pointer.
 */
namespace Engine;

enum Cursor
{
    /// <summary>
    /// Also over a button whose `Invites` is false.
    /// </summary>
    Arrow,
    Hand,
    Text,
}
