/*
 * Lists the bit marks a grid cell can hold, combined in one value.
 */
namespace Modules.ZoneSimulation.Config;

[Flags]
public enum ZoneGridFlags : ushort
{
    InvalidCell = 0,
    Usable = 1,
    Blocked = 2,
    SelectedCell = 16,
    SelectedConflicted = 32,
    Conflicted = 128,
    BlockedByImmovable = 256,
    PreferredPlacement = 512,
}
