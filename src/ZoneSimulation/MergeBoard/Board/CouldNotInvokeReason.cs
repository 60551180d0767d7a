/*
 * Gives the reason for a refused CanInvoke or CanProduce; None is the default value.
 */
namespace Modules.ZoneSimulation.Logic;

public enum CouldNotInvokeReason
{
    None,
    NotEnoughEnergy,
    BoardIsFull,
    OnCooldown,
    CellIsNotInteractable,
}
