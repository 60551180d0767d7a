namespace Pallmere.Shared.Utils;

public static class AppDomainExtensions
{
    /// <summary>Finds a type by its full name in all loaded assemblies.</summary>
    public static Type? GetType(this AppDomain domain, string typeName, bool ignoreCase = false) =>
        domain.GetAssemblies()
            .Select(assembly => assembly.GetType(typeName, throwOnError: false, ignoreCase))
            .OfType<Type>()
            .FirstOrDefault();
}
