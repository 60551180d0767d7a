global using Pallmere.Core.Json;
