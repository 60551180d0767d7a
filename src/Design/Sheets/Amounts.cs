/*
 * Gives Key a multiplication operator that pairs a number with a key.
 */
namespace Pallmere.Design;

public static class Amounts
{
    extension(Key)
    {
        /// <summary><c>3 * Wheat</c></summary>
        public static ZoneIntData operator *(int amount, Key key) => new(key, amount);
    }
}
