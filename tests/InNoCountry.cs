using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>Tests write numbers as the program does, wherever they run.</summary>
internal static class InNoCountry
{
    [ModuleInitializer]
    internal static void Begin() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
