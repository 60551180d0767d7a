namespace Modules.Services.Base;

/// <summary>Marks what a service knows only while it runs.</summary>
public interface IServiceData;
