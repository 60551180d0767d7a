using System.Runtime.CompilerServices;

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
