/*
 * Tests flags bitwise, so a combined mask matches when any bit is shared.
 */
namespace Modules.ZoneSimulation.Config;

public static class ZoneStageUnveilGroupFlagsExtension
{
    public static bool IsSet(this ZoneStageUnveilGroupFlags flags, ZoneStageUnveilGroupFlags flag) => (flags & flag) != 0;
}
