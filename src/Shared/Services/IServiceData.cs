namespace Modules.Services.Base;

/// <summary>Marks the data that a service only has while it runs.</summary>
public interface IServiceData;
