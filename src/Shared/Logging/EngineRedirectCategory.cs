namespace Com.Tarvosk.Core.Frontend.Logger;

[LoggerTag]
public enum EngineRedirectCategory
{
    Engine_Debug = 0,
}
