using Morvane.Engine;
using Morvane.Pictures;

// dotnet run -- KIND [NAME …]      see README.md for the kinds
string pictures = Path.Combine(Resources.Folder, "Pictures");
var sheets = new Sheets(Path.Combine(pictures, "atlases"));
string source = Path.Combine(Resources.Folder, "..", "art", "pictures");
switch (args)
{
    case ["portraits", .. var names]:
        Portraits.Take(sheets, Markers.Load(Path.Combine(source, "portraits.yaml")), names);
        break;
    case ["guns", .. var names]:
        Guns.Take(sheets, names);
        break;
    case ["views", .. var names]:
        Views.Take(pictures, Markers.Load(Path.Combine(source, "views.yaml")), Markers.Load(Path.Combine(source, "hordes.yaml")), names);
        break;
    case ["map", var folder]:
        MapSprites.Take(sheets, folder);
        break;
    case ["icons"]:
        var album = new Album(sheets);
        Symbols.AddTo(album);
        Items.AddTo(album);
        Crates.AddTo(album);
        Awards.AddTo(album);
        MapPoints.AddTo(album);
        Flags.AddTo(album);
        Frames.AddTo(album);
        Logos.AddTo(album);
        Tips.AddTo(album);
        Logos.SaveProgramIcon(album, Path.Combine(pictures, "App.ico"));
        break;
}
sheets.Save();
return 0;
