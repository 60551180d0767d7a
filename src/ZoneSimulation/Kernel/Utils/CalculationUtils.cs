namespace Modules.ZoneSimulation.Utils;

public static class CalculationUtils
{
    /// <summary>Returns a percentage of the value, rounded up.</summary>
    public static int CalculateValueWithCeiling(int value, int percentage)
    {
        var product = value * percentage;
        return product / 100 + (product % 100 > 0 ? 1 : 0);
    }

    public static int CountIntegerDigits(int value)
    {
        var digits = 1;
        while ((value /= 10) != 0)
            digits++;

        return digits;
    }

    public static int IntPow(int input, int exponent)
    {
        var power = 1;
        for (; exponent > 0; exponent--)
            power *= input;

        return power;
    }

    /// <summary>Cuts off the fraction. Infinity becomes the smallest number, as on the server.</summary>
    public static int ToInt(double value) => double.IsPositiveInfinity(value) ? int.MinValue : (int)value;
}
