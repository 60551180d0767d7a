using System.Globalization;
using System.Runtime.CompilerServices;

/// <summary>Makes tests write numbers in the same way as the program, whatever the system's language is.</summary>
internal static class InNoCountry
{
    [ModuleInitializer]
    internal static void Begin() => CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
}
