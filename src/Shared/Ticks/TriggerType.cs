/*
 * Names the moments for callbacks; TickProvider.Tick serves the first five values and its
 * LateUpdate methods the rest.
 */
namespace Modules.Services.TickProviders;

public enum TriggerType
{
    OncePerFrameGameTime = 0,
    OncePerSecondGameTime = 1,
    OncePer200MsGameTime = 2,
    OncePerFrameRealTime = 3,
    OncePerSecondRealTime = 4,
    OncePerLateUpdate = 5,
    OncePerLateUpdateAfterCamera = 6,
    OncePerLateUpdateEndOfFrame = 7,
}
