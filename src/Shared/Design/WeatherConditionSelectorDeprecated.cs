/*
 * Wraps a Key for older records and starts with Key.Sun if none is given.
 */
namespace Game.Shared;

public sealed class WeatherConditionSelectorDeprecated(Key value = Key.Sun) : EnumSelectorDeprecated<Key>(value)
{
    public static implicit operator WeatherConditionSelectorDeprecated(Key value) => new(value);
}
