using System.Diagnostics;

namespace Modules.Services.Base;

public sealed class ServiceNotActiveStateException(Type service) : Exception($"Service {service.Name} is not yet active")
{
    /// <summary>The runtime would only name the generic base class here, so the text names the service itself.</summary>
    public override string StackTrace { get; } =
        new StackTrace(1, true).ToString().Replace(typeof(BaseService<>).FullName!, service.FullName);
}
