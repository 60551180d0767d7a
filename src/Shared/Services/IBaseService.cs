/*
 * Lets callers start and stop a service and ask whether it is running.
 */
namespace Modules.Services.Base;

public interface IBaseService
{
    void Start();
    void Stop();
    bool IsActive { get; }
}
