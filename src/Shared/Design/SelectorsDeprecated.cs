/*
 * Wraps a Key in two distinct types that inherit all their behaviour from EnumSelectorDeprecated.
 */
namespace Game.Shared;

[Spare]
public sealed class ZoneTypeNamesGoodsSelectorDeprecated(Key value = default) : EnumSelectorDeprecated<Key>(value);

[Spare]
public sealed class ZoneTypeNamesWorldObjectSelectorDeprecated(Key value = default) : EnumSelectorDeprecated<Key>(value);
