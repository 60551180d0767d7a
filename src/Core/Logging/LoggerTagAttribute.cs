namespace Com.Tarvosk.Core.Frontend.Logger;

/// <summary>
/// Marks an enumeration whose values are log tags. A value is named Category_Tag, which is also its key in the logger's settings.
/// </summary>
[AttributeUsage(AttributeTargets.Enum)]
public sealed class LoggerTagAttribute : Attribute;
