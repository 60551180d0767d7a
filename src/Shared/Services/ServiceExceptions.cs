using System.Diagnostics;

namespace Modules.Services.Base;

public sealed class ServiceAlreadyInStateException(string message) : Exception(message);

public sealed class ServiceNotActiveStateException(Type service) : Exception($"Service {service.Name} is not yet active")
{
    /// <summary>Names the service where the runtime would name its generic base class.</summary>
    public override string StackTrace { get; } =
        new StackTrace(1, true).ToString().Replace(typeof(BaseService<>).FullName!, service.FullName);
}
