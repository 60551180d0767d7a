/*
 * Makes DeviceInfoService available as a game service: the wrapper hands each call, with
 * forceUpdate unchanged, to the one instance that its DeviceInfoState creates and keeps.
 */
using Com.Tarvosk.Core.Frontend.DeviceInfo;

namespace Pallmere.Game.Diagnostics;

public interface IDeviceInfoServiceWrapper : IBaseService
{
    DeviceInfoExtrasVO GetDeviceInfoExtras(bool forceUpdate = false);
}

public sealed class DeviceInfoState : IServiceData
{
    public DeviceInfoService ServiceImplementation { get; } = new();
}

public sealed class DeviceInfoServiceWrapper : BaseService<DeviceInfoState>, IDeviceInfoServiceWrapper
{
    public DeviceInfoExtrasVO GetDeviceInfoExtras(bool forceUpdate = false) => State.ServiceImplementation.GetDeviceInfoExtras(forceUpdate);
}
