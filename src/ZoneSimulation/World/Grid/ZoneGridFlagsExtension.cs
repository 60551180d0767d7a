/*
 * Tests whether a cell has at least one of the given bits.
 */
namespace Modules.ZoneSimulation.Config;

public static class ZoneGridFlagsExtension
{
    public static bool HasGridFlag(this ZoneGridFlags flags, ZoneGridFlags flag) => (flags & flag) != 0;
}
