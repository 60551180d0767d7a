/*
 * Wraps an AssetCategory for older records, from a value or a name. An unknown name is logged
 * rather than thrown; IsValid tests beforehand.
 */
namespace Game.Shared;

public sealed class AssetCategorySelectorDeprecated(AssetCategory value = default) : EnumSelectorDeprecated<AssetCategory>(value)
{
    public AssetCategorySelectorDeprecated(string name) : this(ParseOrNone(name))
    {
    }

    public static implicit operator AssetCategorySelectorDeprecated(AssetCategory value) => new(value);

    public static bool IsValid(string name) => GameEnum<AssetCategory>.IsDefined(name);
}
