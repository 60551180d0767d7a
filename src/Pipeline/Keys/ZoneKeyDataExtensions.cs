/*
 * Reads the key of optional key data, with Key.None standing for null.
 */
namespace Pallmere.Pipeline;

public static class ZoneKeyDataExtensions
{
    public static Key ToZoneKey(this ZoneKeyData? keyData) => keyData?.ZoneKey ?? Key.None;
}
