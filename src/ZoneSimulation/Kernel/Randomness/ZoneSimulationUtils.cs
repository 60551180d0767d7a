using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Modules.ZoneSimulation.Utils;

public static class ZoneSimulationUtils
{
    /// <summary>Returns a seed that depends only on the text and is never 0.</summary>
    public static ulong CreateMD5HashUlong(string input)
    {
        var hash = MD5.HashData(Encoding.ASCII.GetBytes(input));
        return Math.Max(1, BinaryPrimitives.ReadUInt64LittleEndian(hash));
    }

    public static void Shuffle<T>(T[] array, IZoneRandomLogic rng)
    {
        for (var n = array.Length; n > 1; n--)
        {
            var k = rng.Roll(n);
            (array[n - 1], array[k]) = (array[k], array[n - 1]);
        }
    }

    /// <summary>Fills the list with each value as often as its weight says, in random order.</summary>
    public static void CalculateWeightDistributionStack<T>(
        IEnumerable<(T Value, int Weight)> enumAndWeight, IZoneRandomLogic randomNumberGenerator, IList<T> list)
    {
        var stack = enumAndWeight.SelectMany(pair => Enumerable.Repeat(pair.Value, pair.Weight)).ToArray();
        Shuffle(stack, randomNumberGenerator);

        list.Clear();
        for (var i = stack.Length - 1; i >= 0; i--)
            list.Add(stack[i]);
    }
}
