Console.WriteLine("Velundra");
