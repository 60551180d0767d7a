/*
 * Holds the runner of CoroutineService, null until SetCoroutineProvider is called.
 */
namespace Modules.Services.CoroutineProvider;

public sealed class CoroutineServiceState : IServiceData
{
    internal ICoroutineService? CoroutineProvider { get; set; }
}
