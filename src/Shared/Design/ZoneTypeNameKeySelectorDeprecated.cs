/*
 * Wraps a Key for older records and converts implicitly from one.
 */
namespace Game.Shared;

public sealed class ZoneTypeNameKeySelectorDeprecated(Key value = default) : EnumSelectorDeprecated<Key>(value)
{
    public static implicit operator ZoneTypeNameKeySelectorDeprecated(Key value) => new(value);
}
