/*
 * Wraps a ZoneTypeNames.Group for older records, from a value or a name. An unknown name is logged
 * rather than thrown; IsValid tests beforehand.
 */
namespace Game.Shared;

public sealed class ZoneTypeNameGroupSelectorDeprecated(ZoneTypeNames.Group value = default)
    : EnumSelectorDeprecated<ZoneTypeNames.Group>(value)
{
    public ZoneTypeNameGroupSelectorDeprecated(string name) : this(ParseOrNone(name))
    {
    }

    public static implicit operator ZoneTypeNameGroupSelectorDeprecated(ZoneTypeNames.Group value) => new(value);

    public static bool IsValid(string name) => GameEnum<ZoneTypeNames.Group>.IsDefined(name);
}
