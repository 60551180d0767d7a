using System.Runtime.CompilerServices;
using Modules.GameEnums;
using Modules.ZoneSimulation.Utils;

namespace Game.Shared;

/// <summary>A chosen value as older records store it. New records store the value itself.</summary>
public abstract class EnumSelectorDeprecated<T>(T value) where T : struct, Enum
{
    private T _zoneType = value;

    public static implicit operator T(EnumSelectorDeprecated<T> selector) => selector._zoneType;

    public T GetSelection() => _zoneType;

    public void SetSelection(T selection) => _zoneType = selection;

    public void Migrate(int value) => _zoneType = Unsafe.BitCast<int, T>(value);

    public override string ToString() => _zoneType.ToString();

    /// <summary>An unknown name must not make the whole record unreadable.</summary>
    private protected static T ParseOrNone(string name)
    {
        if (!GameEnum<T>.TryParse(name, out var value))
            PallmereCoreLogger.Error($"Invalid ZoneType: {name}");
        return value;
    }
}

public sealed class AssetCategorySelectorDeprecated(AssetCategory value = default) : EnumSelectorDeprecated<AssetCategory>(value)
{
    public AssetCategorySelectorDeprecated(string name) : this(ParseOrNone(name))
    {
    }

    public static implicit operator AssetCategorySelectorDeprecated(AssetCategory value) => new(value);

    public static bool IsValid(string name) => GameEnum<AssetCategory>.IsDefined(name);
}

public sealed class ZoneTypeNameGroupSelectorDeprecated(ZoneTypeNames.Group value = default)
    : EnumSelectorDeprecated<ZoneTypeNames.Group>(value)
{
    public ZoneTypeNameGroupSelectorDeprecated(string name) : this(ParseOrNone(name))
    {
    }

    public static implicit operator ZoneTypeNameGroupSelectorDeprecated(ZoneTypeNames.Group value) => new(value);

    public static bool IsValid(string name) => GameEnum<ZoneTypeNames.Group>.IsDefined(name);
}

public sealed class ZoneTypeNameKeySelectorDeprecated(Key value = default) : EnumSelectorDeprecated<Key>(value)
{
    public static implicit operator ZoneTypeNameKeySelectorDeprecated(Key value) => new(value);
}

[Spare]
public sealed class ZoneTypeNamesGoodsSelectorDeprecated(Key value = default) : EnumSelectorDeprecated<Key>(value);

[Spare]
public sealed class ZoneTypeNamesWorldObjectSelectorDeprecated(Key value = default) : EnumSelectorDeprecated<Key>(value);

public sealed class WeatherConditionSelectorDeprecated(Key value = Key.Sun) : EnumSelectorDeprecated<Key>(value)
{
    public static implicit operator WeatherConditionSelectorDeprecated(Key value) => new(value);
}
