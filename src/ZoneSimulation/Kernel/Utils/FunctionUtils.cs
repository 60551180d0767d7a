/*
 * Returns its argument unchanged, for use where a mapping function is required.
 */
namespace Modules.ZoneSimulation.Utils;

public static class FunctionUtils
{
    public static T Identity<T>(T element) => element;
}
