/*
 * Declares a message that carries the entity of a confirmed stage exit.
 */
namespace Pallmere.Game.World;

public sealed partial class StageExitScreenView
{
    public readonly record struct ConfirmStageExitAction(EntityId EntityId) : IMessage;
}
